import { restoreSystemBrightnessAsync, setBrightnessAsync } from 'expo-brightness';
import type { Brightness } from './brightness.types';

const leaveAsItIs = () => {};

export const brightness: Brightness = {
  set: (level) => void setBrightnessAsync(level).catch(leaveAsItIs),
  giveBack: () => void restoreSystemBrightnessAsync().catch(leaveAsItIs),
};
