import { PdfPages as inBrowser } from '@/native/pdfPages.web';
import type { PdfPagesModule } from '@/native/pdfPages.types';
import { android } from './android';
import { cacheFiles } from './cacheFiles';

export { measureImage } from '@/native/pdfPages.web';

/** It counts the pages of a file in the cache folder, and draws each as its number and its width. */
const simulated: PdfPagesModule = {
  async count(address) {
    const text = await cacheFiles.readText(address.slice(address.indexOf('orvo-pdf')));
    if (!text.startsWith('%PDF')) throw new Error();
    return text.match(/\/Type \/Page\b/g)?.length ?? 0;
  },
  async render(_address, page, width) {
    const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${Math.round(width * 1.4)}">
      <text x="40" y="80" font-size="40">Page ${page + 1}, ${width} wide</text></svg>`;
    return `data:image/svg+xml,${encodeURIComponent(svg)}`;
  },
};

const onAndroid = android?.drawsPdfs ? simulated : null;

export const PdfPages: PdfPagesModule | null = android ? onAndroid : inBrowser;
