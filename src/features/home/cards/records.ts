/** What a card shows. */
export interface CardDraft {
  /** A key of `THEMES`. */
  theme: string;
  /** Empty for the theme's own picture. */
  emoji: string;
  photoId: string | null;
  to: string;
  message: string;
  from: string;
}

export interface GreetingCard extends CardDraft {
  id: string;
  at: number | string;
  seenAt: number | string | null;
  canDelete: boolean;
}

export const LONGEST_NAME = 30;
export const LONGEST_MESSAGE = 300;
