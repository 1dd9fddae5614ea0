import { startTransition, useState } from 'react';
import type { UseTypedText } from './useTypedText.types';

/**
 * `Portal` delivers its children one draw late, and drawing a text box with its old value resets the keyboard. So the
 * box shows what was typed until the owner's value has caught up.
 */
export const useTypedText: UseTypedText = ({ value, onChangeText }) => {
  const [typed, setTyped] = useState<string>();
  if (value === undefined) return { onChangeText };
  return {
    value: typed ?? value,
    onChangeText(text) {
      setTyped(text);
      onChangeText?.(text);
      // A transition is drawn after all urgent work, however many portals lie between.
      startTransition(() => setTyped(undefined));
    },
  };
};
