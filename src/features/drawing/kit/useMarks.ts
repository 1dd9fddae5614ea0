import type { BoardItem, ColourOp } from '../records';
import { isWithinLimits } from './limits';
import { toast } from './toast';
import { useHistory } from './useHistory';
import { useUndoToast } from './useUndoToast';
import { withMark } from './withMark';

interface Options<Mark> {
  onChange?: (marks: readonly Mark[]) => void;
  /** The texts shown when there is no room for another mark, and when all marks were cleared. */
  full: string;
  cleared: string;
}

/** What has been drawn on a board or a page: an undoable list that keeps to the limits. */
export function useMarks<Mark extends BoardItem | ColourOp>(
  initial: readonly Mark[],
  { onChange, full, cleared }: Options<Mark>,
) {
  const marks = useHistory(initial, onChange);
  const undoToast = useUndoToast();

  function add(mark: Mark) {
    const before = marks.latest();
    const after = withMark(before, mark);
    if (!isWithinLimits(after)) toast(full);
    else if (after !== before) marks.set(after);
  }

  function clear() {
    const kept = marks.latest();
    marks.set([]);
    undoToast(cleared, () => marks.set(kept));
  }

  return { ...marks, add, clear };
}
