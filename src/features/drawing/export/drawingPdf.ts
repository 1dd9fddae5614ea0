import { MARKER_OPACITY } from '../board/look';
import { NOTE_BAND } from '../board/notes';
import type { BoardData, ColourData } from '../records';
import { pageBody } from './pageBody';
import { pdfNumbers, pdfString } from './pdfText';

/** US Letter, in points. */
const SHORT_SIDE = 612;
const LONG_SIDE = 792;
const MARGIN = 36;

/** The bytes beyond ASCII tell other programs that the file is binary. */
const HEADER = '%PDF-1.4\n%âãÏÓ\n';

/** The drawing at its largest within the margins, centred, with a thin frame. */
function layOut(data: BoardData | ColourData) {
  const { w, h, operators } = pageBody(data);
  const [width, height] = h > w ? [SHORT_SIDE, LONG_SIDE] : [LONG_SIDE, SHORT_SIDE];
  const scale = Math.min((width - 2 * MARGIN) / w, (height - 2 * MARGIN) / h);
  const left = (width - w * scale) / 2;
  const top = (height + h * scale) / 2;
  const paper = `${pdfNumbers(0, 0, w, h)} re`;
  const content = [
    // A PDF's y axis points up.
    `q ${pdfNumbers(scale, 0, 0, -scale, left, top)} cm`,
    `1 1 1 rg ${paper} f`,
    `${paper} W n`,
    operators,
    'Q',
    `q 0.82 0.78 0.74 RG 0.75 w ${pdfNumbers(left, height - top, w * scale, h * scale)} re S Q`,
  ].join('\n');
  return { width, height, content };
}

/** The whole file. The first object is the catalogue, and the last one holds the title. */
function assemble(objects: string[]): string {
  let file = HEADER;
  let table = '0000000000 65535 f \n';
  for (const [index, object] of objects.entries()) {
    table += `${String(file.length).padStart(10, '0')} 00000 n \n`;
    file += `${index + 1} 0 obj\n${object}\nendobj\n`;
  }
  const size = objects.length + 1;
  const trailer = `<< /Size ${size} /Root 1 0 R /Info ${objects.length} 0 R >>`;
  return `${file}xref\n0 ${size}\n${table}trailer\n${trailer}\nstartxref\n${file.length}\n%%EOF\n`;
}

/** Every character is below 256, so the lengths counted on the text are counts of bytes. */
function latin1(text: string): Uint8Array<ArrayBuffer> {
  const bytes = new Uint8Array(text.length);
  for (let index = 0; index < text.length; index++) bytes[index] = text.charCodeAt(index);
  return bytes;
}

const seeThrough = (opacity: number) => `<< /Type /ExtGState /CA ${opacity} /ca ${opacity} >>`;

/** A board or a colouring as a PDF of one page. */
export function drawingPdf(data: BoardData | ColourData, title = ''): Uint8Array<ArrayBuffer> {
  const { width, height, content } = layOut(data);
  const resources = '<< /Font << /F1 5 0 R >> /ExtGState << /GSmarker 6 0 R /GSnote 7 0 R >> >>';
  return latin1(
    assemble([
      '<< /Type /Catalog /Pages 2 0 R >>',
      '<< /Type /Pages /Kids [3 0 R] /Count 1 >>',
      `<< /Type /Page /Parent 2 0 R /MediaBox [0 0 ${width} ${height}] /Contents 4 0 R /Resources ${resources} >>`,
      `<< /Length ${content.length} >>\nstream\n${content}\nendstream`,
      '<< /Type /Font /Subtype /Type1 /BaseFont /Helvetica-Bold /Encoding /WinAnsiEncoding >>',
      seeThrough(MARKER_OPACITY),
      seeThrough(NOTE_BAND.opacity),
      `<< /Title ${pdfString(title || 'Drawing')} /Producer (Hobri) >>`,
    ]),
  );
}
