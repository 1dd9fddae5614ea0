import { cacheDirectory, writeAsStringAsync } from 'expo-file-system/legacy';
import { toBase64 } from './base64';
import { NOTHING_TO_SAVE, type SaveFile, type SavePng } from './exportFiles.types';
import { handOver } from './handOver';

/** Only a browser makes PNG files. */
export const canExport: boolean = false;

export const savePng: SavePng = () => Promise.reject(new Error(NOTHING_TO_SAVE));

export const saveFile: SaveFile = async (bytes, name, type = 'application/pdf') => {
  const file = `${cacheDirectory}${encodeURIComponent(name)}`;
  await writeAsStringAsync(file, toBase64(bytes), { encoding: 'base64' });
  return handOver(file, type);
};
