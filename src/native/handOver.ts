import { shareAsync } from 'expo-sharing';
import { Platform } from 'react-native';
import { viewFile } from './viewFile';

/** Lets another app have the file. Android opens it there; an iPhone can only offer to share it. */
export async function handOver(address: string, type: string): Promise<'opened' | 'shared'> {
  if (Platform.OS !== 'android') {
    await shareAsync(address, { mimeType: type });
    return 'shared';
  }
  try {
    await viewFile(address, type);
  } catch {
    throw new Error('No app on this device can open a PDF.');
  }
  return 'opened';
}
