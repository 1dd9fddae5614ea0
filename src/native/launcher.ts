import { Linking } from 'react-native';
import { requireOptionalNativeModule } from 'expo';
import { openApplication, startActivityAsync } from 'expo-intent-launcher';
import type { Launcher } from './launcher.types';

export const launcher: Launcher = {
  async openPage(action) {
    try {
      await Linking.sendIntent(action);
    } catch (failure) {
      if (!requireOptionalNativeModule('ExpoIntentLauncher')) throw failure;
      startActivityAsync(action).catch(() => {
        // The promise settles only when the page is closed, and by then nobody is waiting for it.
      });
    }
  },
  openApp: async (packageId) => openApplication(packageId),
};
