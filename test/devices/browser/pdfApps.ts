import type { PdfApps } from '@/native/pdfApps.types';
import { pdfApps as inBrowser } from '@/native/pdfApps.web';
import { android } from './android';

export const pdfApps: PdfApps = android
  ? { pick: async () => null, open: async (address) => void android?.pdfsHandedOver.push(address) }
  : inBrowser;
