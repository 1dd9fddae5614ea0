const WIDTH = 640;
const HEIGHT = 360;
const BAR_WIDTH = 4;

/** The seven bars of each digit in the left half's odd form. The other two forms follow from it. */
const ODD = '0001101 0011001 0010011 0111101 0100011 0110001 0101111 0111011 0110111 0001011'.split(' ');
/** The first digit is not drawn: it says which of the next six take the even form. */
const FORMS = 'oooooo ooeoee ooeeoe ooeeeo oeooee oeeooe oeeeoo oeoeoe oeoeeo oeeoeo'.split(' ');

const odd = (digit: string) => ODD[Number(digit)] ?? '';
const right = (digit: string) => odd(digit).replace(/./g, (bar) => (bar === '0' ? '1' : '0'));
const even = (digit: string) => right(digit).split('').reverse().join('');

function barsOf(code: string): string {
  const [first, ...digits] = code;
  const forms = FORMS[Number(first)] ?? '';
  const leftHalf = digits.slice(0, 6).map((digit, i) => (forms[i] === 'o' ? odd(digit) : even(digit)));
  return ['101', ...leftHalf, '01010', ...digits.slice(6).map(right), '101'].join('');
}

/** A film of one frame that shows an EAN-13 barcode, in the format that Chromium's fake camera plays. */
export function barcodeFilm(code: string): Buffer {
  const bars = barsOf(code);
  const margin = (WIDTH - bars.length * BAR_WIDTH) / 2;
  const light = Buffer.alloc(WIDTH * HEIGHT, 235);
  for (let y = HEIGHT / 4; y < (HEIGHT * 3) / 4; y++) {
    for (let x = 0; x < bars.length * BAR_WIDTH; x++)
      if (bars[Math.floor(x / BAR_WIDTH)] === '1') light[y * WIDTH + margin + x] = 16;
  }
  const noColour = Buffer.alloc((WIDTH * HEIGHT) / 2, 128);
  const head = `YUV4MPEG2 W${WIDTH} H${HEIGHT} F10:1 Ip A1:1 C420jpeg\nFRAME\n`;
  return Buffer.concat([Buffer.from(head), light, noColour]);
}
