import { Platform, Vibration } from 'react-native';
import { quietly } from '@/foundation/quietly';

const ON_OFF_ON_MS = [30, 40, 60];

export function buzz(): void {
  // A browser's pattern begins with the motor on, and a phone's with a wait.
  quietly(() => Vibration.vibrate(Platform.OS === 'web' ? ON_OFF_ON_MS : [0, ...ON_OFF_ON_MS]));
}
