/** At most two decimals, and never "-0" or an exponent. */
export const pdfNumber = (value: number): string => String(Math.round(value * 100) / 100);

export const pdfNumbers = (...values: number[]): string => values.map(pdfNumber).join(' ');

/** Red, green and blue from 0 to 1. Anything but six hexadecimal digits is black. */
export function pdfColour(colour: string): string {
  const [, ...bytes] = /^#?([\da-f]{2})([\da-f]{2})([\da-f]{2})$/i.exec(colour.trim()) ?? [];
  return bytes.length > 0 ? pdfNumbers(...bytes.map((byte) => parseInt(byte, 16) / 255)) : '0 0 0';
}

/** Phones type these by themselves. */
const STRAIGHT: [curly: RegExp, straight: string][] = [
  [/[‘’]/g, "'"],
  [/[“”„]/g, '"'],
  [/[–—]/g, '-'],
  [/…/g, '...'],
];

/** A string with its brackets. The built-in font has only Latin-1, so other characters are dropped. */
export function pdfString(text: string): string {
  const plain = STRAIGHT.reduce((left, [curly, straight]) => left.replace(curly, straight), text);
  return `(${plain.replace(/[^\x20-\xff]/g, '').replace(/[\\()]/g, '\\$&')})`;
}
