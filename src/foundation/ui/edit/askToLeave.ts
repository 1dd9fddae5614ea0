import { ask } from '../overlay/ask';
import { unsavedAnywhere } from './useUnsaved';

/** Asked before another family is opened or left, which closes every screen with all that is half typed there. */
export async function askToLeave(): Promise<boolean> {
  if (!unsavedAnywhere()) return true;
  return ask('Leave without saving?', {
    message: 'You typed something that isn’t saved yet.',
    danger: 'Don’t save',
    no: 'Stay',
  });
}
