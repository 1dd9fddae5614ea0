import type { NavigationBar } from '@/native/navigationBar.types';
import { android } from './android';

export const navigationBar: NavigationBar | null = {
  setHidden(hidden) {
    if (android) android.barHidden = hidden;
  },
  onShown: () => () => {},
};
