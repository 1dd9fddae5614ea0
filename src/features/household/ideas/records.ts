export type IdeaState = 'new' | 'planned' | 'done' | 'no';

export interface Idea {
  id: string;
  text: string;
  state: IdeaState;
  /** "voice" when it was said to the assistant. */
  via: string;
  who: string;
  createdAt: string;
  note?: string | null;
  /** The viewer's own, and still theirs to take off. */
  mineNow: boolean;
}

export interface IdeasAnswer {
  ideas: Idea[];
  /** The viewer may mark, and take off, every idea. */
  canMark: boolean;
}
