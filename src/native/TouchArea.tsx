import { View } from 'react-native';
import { tellFingers } from './touches';
import type { TouchAreaProps } from './TouchArea.types';

export function TouchArea({ onTouched, ...view }: TouchAreaProps) {
  return (
    <View
      onTouchStart={(event) => {
        onTouched();
        tellFingers('down', event);
      }}
      onTouchMove={(event) => tellFingers('move', event)}
      onTouchEnd={(event) => tellFingers('up', event)}
      onTouchCancel={(event) => tellFingers('up', event)}
      {...view}
    />
  );
}
