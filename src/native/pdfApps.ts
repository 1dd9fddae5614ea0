import { getContentUriAsync } from 'expo-file-system/legacy';
import { ResultCode, startActivityAsync } from 'expo-intent-launcher';
import type { PdfApps } from './pdfApps.types';
import { documentName } from './documentName';

const PDF = 'application/pdf';
const GRANT_READ_URI_PERMISSION = 1;

export const pdfApps: PdfApps = {
  async pick() {
    const { resultCode, data } = await startActivityAsync('android.intent.action.OPEN_DOCUMENT', {
      type: PDF,
      category: 'android.intent.category.OPENABLE',
    });
    return resultCode === ResultCode.Success && data ? { uri: data, name: documentName(data) } : null;
  },

  async open(address) {
    await startActivityAsync('android.intent.action.VIEW', {
      data: address.startsWith('file://') ? await getContentUriAsync(address) : address,
      type: PDF,
      flags: GRANT_READ_URI_PERMISSION,
    });
  },
};
