/** "lib:" and a classic's id in the library, or "story:" and a family story's id. */
export type BookKey = string;

export interface BookProgress {
  /** Counted from 0. A finished book goes back to 0. */
  page: number;
  /** How many times the book was finished. */
  finished: number;
}

export interface BookSummary {
  key: BookKey;
  /** "library" for a classic; anything else is a family story. */
  kind: string;
  title: string;
  /** For a family story, what it is about. */
  author?: string | null;
  /** The name of a classic's cover picture. */
  cover?: string | null;
  /** Emoji that stand in for a cover picture. */
  scene?: string | null;
  pages: number;
  progress?: BookProgress | null;
  isNew: boolean;
}

/** Where a kid is in a book. */
export interface BookRead extends BookProgress {
  person: string;
  title: string;
  at: string | number;
}

/** The answer of GET /v1/books. */
export interface BookShelf {
  books: BookSummary[];
  canWrite: boolean;
  reads: BookRead[];
  /** Reading pays into the bank. */
  reading: boolean;
}

export interface BookPage {
  text?: string | null;
  /** The name of a classic's picture. */
  img?: string | null;
  /** A family story's emoji picture. */
  scene?: string | null;
}

export interface Book {
  key: BookKey;
  title: string;
  author?: string | null;
  source?: string | null;
  scene?: string | null;
  pages: BookPage[];
  progress?: BookProgress | null;
}

export interface StoryPage {
  scene: string;
  text: string;
}

export interface Story {
  title: string;
  about: string;
  scene: string;
  pages: StoryPage[];
}

export interface StoryDraft extends Story {
  /** Only when an existing story is changed. */
  id?: string;
}
