import type { IouBook } from './records';

/** What every card of the IOU screen is given. */
export interface CardProps {
  book: IouBook;
  /** Makes a write, says the note and reloads the book. Returns whether it went through. */
  run: (work: () => Promise<unknown>, note: string) => Promise<boolean>;
}
