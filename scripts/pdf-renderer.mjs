import fs from 'node:fs';
import path from 'node:path';
import { root } from './run.mjs';

/** The "legacy" build also runs in browsers that are a few years old. */
const PARTS = [
  'legacy/build/pdf.min.mjs',
  'legacy/build/pdf.worker.min.mjs',
  'cmaps',
  'iccs',
  'standard_fonts',
  'wasm',
  'LICENSE',
];

/** Puts the browser's PDF renderer among the site's plain files, from where it is fetched when a PDF opens. */
export function copyPdfRenderer() {
  const folder = path.join(root, 'public/pdf-renderer');
  fs.rmSync(folder, { recursive: true, force: true });
  for (const part of PARTS) {
    const from = path.join(root, 'node_modules/pdfjs-dist', part);
    fs.cpSync(from, path.join(folder, path.basename(part)), { recursive: true });
  }
}
