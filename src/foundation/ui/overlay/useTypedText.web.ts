import type { UseTypedText } from './useTypedText.types';

/** The browser's portal delivers in the same draw. */
export const useTypedText: UseTypedText = ({ value, onChangeText }) => ({ value, onChangeText });
