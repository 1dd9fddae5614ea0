const UNTITLED = 'drawing';
const LONGEST_PDF_NAME = 40;

export function pdfName(title: string): string {
  const words = title.replace(/[^\p{L}\p{N} _-]+/gu, '').trim();
  // Cut by whole characters, since half of one cannot be part of a file's address.
  const name = Array.from(words.replace(/\s+/g, '-')).slice(0, LONGEST_PDF_NAME).join('');
  return `${name || UNTITLED}.pdf`;
}

export function pngName(title: string): string {
  return `${title.replace(/[^\w -]+/g, '').trim() || UNTITLED}.png`;
}
