import type { BoardItem, ColourOp } from '../records';
import { hasRoomFor } from './limits';
import type { Say } from './Toast';
import { useHistory } from './useHistory';

interface Options<Mark> {
  onChange?: (marks: readonly Mark[]) => void;
  toast: Say;
  /** The texts shown when there is no room for another mark, and when all marks were cleared. */
  full: string;
  cleared: string;
}

/** What has been drawn on a board or a page: an undoable list that keeps to the limits. */
export function useMarks<Mark extends BoardItem | ColourOp>(
  initial: readonly Mark[],
  { onChange, toast, full, cleared }: Options<Mark>,
) {
  const marks = useHistory(initial, onChange);

  function add(mark: Mark) {
    if (hasRoomFor(mark, marks.latest())) marks.set([...marks.latest(), mark]);
    else toast(full);
  }

  function clear() {
    const kept = marks.latest();
    marks.set([]);
    toast(cleared, () => marks.set(kept));
  }

  return { ...marks, add, clear };
}
