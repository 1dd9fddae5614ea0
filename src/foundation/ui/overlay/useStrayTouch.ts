import { useState } from 'react';
import { Keyboard } from 'react-native';
import { watchForUnsaved } from '../edit/useUnsaved';

/**
 * For touches beside a form, which would close it: people also put the keyboard away with them. While the form holds
 * something unsaved, the returned function does only that, and answers true.
 */
export function useStrayTouch(): () => boolean {
  const [isUnsaved] = useState(watchForUnsaved);
  return () => {
    const stray = isUnsaved();
    if (stray) Keyboard.dismiss();
    return stray;
  };
}
