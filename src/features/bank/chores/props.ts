import type { ChoreBoard } from './records';

/** What the tabs that change the board are given. */
export interface BoardProps {
  board: ChoreBoard;
  /** Makes a write and reloads the board. Never throws: returns whether it went through. */
  run: (work: () => unknown) => Promise<boolean>;
  reload: () => Promise<unknown>;
}
