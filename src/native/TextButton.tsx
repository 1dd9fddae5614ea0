import { Text } from 'react-native';
import type { TextButtonProps } from './TextButton.types';

export function TextButton({ label, ...text }: TextButtonProps) {
  return <Text role="button" aria-label={label} {...text} />;
}
