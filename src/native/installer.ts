import { getContentUriAsync } from 'expo-file-system/legacy';
import { startActivityAsync } from 'expo-intent-launcher';
import { Platform } from 'react-native';
import type { OpenInstaller } from './installer.types';

const GRANT_READ_URI_PERMISSION = 1;

async function viewPackage(file: string): Promise<void> {
  await startActivityAsync('android.intent.action.VIEW', {
    data: await getContentUriAsync(file),
    type: 'application/vnd.android.package-archive',
    flags: GRANT_READ_URI_PERMISSION,
  });
}

export const openInstaller: OpenInstaller = Platform.OS === 'android' ? viewPackage : null;
