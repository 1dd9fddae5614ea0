import { ResultCode, startActivityAsync } from 'expo-intent-launcher';
import type { PdfApps } from './pdfApps.types';
import { documentName } from './documentName';
import { viewFile } from './viewFile';

const PDF = 'application/pdf';

export const pdfApps: PdfApps = {
  async pick() {
    const { resultCode, data } = await startActivityAsync('android.intent.action.OPEN_DOCUMENT', {
      type: PDF,
      category: 'android.intent.category.OPENABLE',
    });
    return resultCode === ResultCode.Success && data ? { uri: data, name: documentName(data) } : null;
  },

  open: (address) => viewFile(address, PDF),
};
