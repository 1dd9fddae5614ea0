/** The switches of one direction of a link: what this household shows the other. */
export interface FamilyShare {
  birthdays: boolean;
  showAge: boolean;
  games: boolean;
  kidsGames: boolean;
  calEvents: boolean;
  /** On unless it is exactly false. */
  recipes?: boolean | null;
}

export type ShareSwitch = keyof FamilyShare;

/** All that a connected family sees of us, with the ids of the albums. */
export interface FullShare extends FamilyShare {
  albums: string[];
}

export interface ConnectedFamily {
  id: string;
  name: string;
  since: string;
  share: FamilyShare;
}

export interface AlbumShare {
  albumId: string;
  familyId: string;
}

/** A code of ours that is still waiting to be used. */
export interface FamilyLinkInvite {
  id: string;
  createdAt: string;
  expiresAt: string;
}

/** The answer of GET /v1/photos/families. */
export interface FamilyLinks {
  families: ConnectedFamily[];
  shares: AlbumShare[];
  invites: FamilyLinkInvite[];
  /** The most connected families that a household may have. */
  max: number;
}

/** What each side sends when a link is made. */
export interface Introduction {
  share: FullShare;
  me: { shareName: string | null };
}

export interface InviteCode {
  code: string;
  expiresInDays: number;
}

export interface SharedRepeat {
  freq: 'daily' | 'weekly' | 'monthly' | 'yearly';
  interval: number;
  until?: string | null;
}

/** An event of ours that is shared with one connected family. */
export interface FamilySharedEvent {
  id: string;
  title: string;
  emoji?: string | null;
  day: string;
  days: number;
  /** Ends in "HH:MM"; empty for an all-day event. */
  time?: string | null;
  /** The day of its next occurrence; empty once it is over. */
  next?: string | null;
  repeat?: SharedRepeat | null;
  /** The connected family's id. */
  link: string;
}
