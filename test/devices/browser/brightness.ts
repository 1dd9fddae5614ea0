import type { Brightness } from '@/native/brightness.types';
import { android } from './android';

function set(level: number | null) {
  if (android) android.brightness = level;
}

export const brightness: Brightness = { set, giveBack: () => set(null) };
