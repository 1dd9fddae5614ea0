import { cacheDirectory, writeAsStringAsync } from 'expo-file-system/legacy';
import { shareAsync } from 'expo-sharing';
import { Platform } from 'react-native';
import { toBase64 } from './base64';
import { NOTHING_TO_SAVE, type SaveFile, type SavePng } from './exportFiles.types';
import { viewFile } from './viewFile';

/** Only a browser makes PNG files. */
export const canExport: boolean = false;

export const savePng: SavePng = () => Promise.reject(new Error(NOTHING_TO_SAVE));

export const saveFile: SaveFile = async (bytes, name, type = 'application/pdf') => {
  const file = `${cacheDirectory}${encodeURIComponent(name)}`;
  await writeAsStringAsync(file, toBase64(bytes), { encoding: 'base64' });
  if (Platform.OS !== 'android') {
    await shareAsync(file, { mimeType: type });
    return 'shared';
  }

  try {
    await viewFile(file, type);
  } catch {
    throw new Error('No app on this device can open a PDF.');
  }
  return 'opened';
};
