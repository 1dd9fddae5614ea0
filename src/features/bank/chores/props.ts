import type { Run } from '@/foundation/ui/hooks/useAction';
import type { ChoreBoard } from './records';

/** What the tabs that change the board are given. */
export interface BoardProps {
  board: ChoreBoard;
  /** Makes a write and reloads the board. Never throws: returns whether it went through. */
  run: Run;
  reload: () => Promise<unknown>;
}
