import { PermissionsAndroid } from 'react-native';
import type { AskForStorage } from './storagePermission.types';

export const askForStorage: AskForStorage = async () => {
  await PermissionsAndroid.request('android.permission.READ_EXTERNAL_STORAGE');
};
