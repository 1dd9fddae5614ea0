import { View } from 'react-native';
import type { TouchAreaProps } from './TouchArea.types';

export function TouchArea({ onTouched, ...view }: TouchAreaProps) {
  return <View onTouchStart={() => onTouched()} {...view} />;
}
