import type { View } from 'react-native';
import { saveFile, savePng } from '@/native/exportFiles';
import type { BoardData, ColourData } from '../records';
import { drawingPdf } from './drawingPdf';
import { pdfName, pngName } from './fileNames';

const PDF_NOTES = {
  opened: 'PDF ready 📄',
  downloaded: 'PDF downloaded 📄',
  shared: 'PDF ready to share 📄',
};

/** Returns what to tell the user. */
export async function exportPdf(data: BoardData | ColourData, title: string): Promise<string> {
  return PDF_NOTES[await saveFile(drawingPdf(data, title), pdfName(title))];
}

export function exportPng(host: View | null, width: number, height: number, title: string): Promise<void> {
  return savePng(host, width, height, pngName(title));
}
