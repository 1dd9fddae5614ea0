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
        // It settles only when the page is closed again, and by then nobody waits for it.
      });
    }
  },
  openApp: async (packageId) => openApplication(packageId),
};
