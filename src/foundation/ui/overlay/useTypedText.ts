import { startTransition, useState } from 'react';
import type { UseTypedText } from './useTypedText.types';

/**
 * `Portal` delivers its children a draw late, and a box that is drawn with the old value sets the keyboard back.
 * So the box shows what was typed until its owner's value has had time to arrive.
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
