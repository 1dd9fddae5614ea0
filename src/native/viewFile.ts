import { getContentUriAsync } from 'expo-file-system/legacy';
import { startActivityAsync } from 'expo-intent-launcher';

const GRANT_READ_URI_PERMISSION = 1;

/** Lets another Android app open the file; fails where none can open its type. */
export async function viewFile(address: string, type: string): Promise<void> {
  await startActivityAsync('android.intent.action.VIEW', {
    data: address.startsWith('file://') ? await getContentUriAsync(address) : address,
    type,
    flags: GRANT_READ_URI_PERMISSION,
  });
}
