import { requireOptionalNativeModule } from 'expo';
import { addVisibilityListener, setVisibilityAsync } from 'expo-navigation-bar';
import type { NavigationBar } from './navigationBar.types';

const leaveAsItIs = () => {};

const bar: NavigationBar = {
  // The newer `setHidden` skips a repeated value, and so would never hide a bar that was swiped in.
  setHidden: (hidden) => void setVisibilityAsync(hidden ? 'hidden' : 'visible').catch(leaveAsItIs),
  onShown(listener) {
    const subscription = addVisibilityListener(({ visibility }) => {
      if (visibility === 'visible') listener();
    });
    return () => subscription.remove();
  },
};

export const navigationBar: NavigationBar | null = requireOptionalNativeModule('ExpoNavigationBar')
  ? bar
  : null;
