import { toast } from '../../kit/toast';
import { undoChange } from './calls';

/** Says what was changed, with Undo where the server recorded the change. */
export function changedToast(
  text: string,
  changeId: string | null | undefined,
  afterUndo?: (recipeId: string) => unknown,
): void {
  if (!changeId) return toast(text);
  toast(text, async () => {
    const { recipeId } = await undoChange(changeId);
    toast('Undone');
    afterUndo?.(recipeId);
  });
}
