interface Chapter {
  heading: string;
  paragraphs: string[];
}

export const OVEN_MANUAL: Chapter[] = [
  {
    heading: 'Getting to know your oven',
    paragraphs: [
      'Thank you for making room for this oven. Please read these five pages before the first tray of cookies, and keep them where a floury hand can find them.',
      'The left knob chooses how the oven heats. The right knob chooses how hot it gets. The lamp between them goes out when the oven is ready.',
      'Before its first use, take out everything that is not a shelf, and run the oven empty at 400 °F for half an hour with a window open.',
    ],
  },
  {
    heading: 'Ways to heat',
    paragraphs: [
      'Bake heats from above and below. Use it for cakes, bread and anything on a single shelf.',
      'Fan moves the hot air about, so two shelves brown alike. Set it 25 °F lower than the recipe says.',
      'Broil heats from above only, and fast. Stay in the kitchen while it is on.',
      'Proof keeps the oven barely warm, which is how dough likes it.',
    ],
  },
  {
    heading: 'Times and temperatures',
    paragraphs: [
      'Cookies: 350 °F on the middle shelf, 10 to 12 minutes.',
      'Muffins: 375 °F on the middle shelf, 18 to 22 minutes.',
      'Lasagna: 375 °F on the middle shelf, 45 minutes, the first 25 under foil.',
      'Roast vegetables: 425 °F on the top shelf, 25 to 35 minutes.',
      'Pizza: 475 °F on the bottom shelf, 9 to 12 minutes.',
    ],
  },
  {
    heading: 'Keeping it clean',
    paragraphs: [
      'Let the oven cool completely. Wipe spills the same day with warm, soapy water: tomorrow they will have made themselves at home.',
      'For baked-on spots, spread a paste of baking soda and water, leave it overnight, and wipe it off.',
      'The shelves may go in the dishwasher. The rubber seal around the door may not.',
    ],
  },
  {
    heading: 'If something seems wrong',
    paragraphs: [
      'The clock blinks: the power was off. Hold the clock button, turn the right knob to the time, and let go.',
      'The knobs do nothing: the child lock is on. Hold the key button for three seconds.',
      'The fan runs after you switch off: the oven is cooling itself, and stops within a quarter of an hour.',
    ],
  },
];

export const FIELD_TRIP: Chapter[] = [
  {
    heading: 'We are going to the aquarium',
    paragraphs: [
      'Dear families, our class has spent a month learning about the sea, and now we are off to meet some of it.',
      'The bus leaves school at 8:45 and is back by 2:30. Please send a packed lunch, a water bottle and a jacket: the penguin house is as cold as the penguins like it.',
      'We would love three grown-ups to come along. Let the office know if you can.',
    ],
  },
];

export const ANY_OTHER: Chapter[] = [
  {
    heading: 'A pretend PDF',
    paragraphs: [
      'The stand-in server fetches nothing from the internet, so every link to a PDF leads to this page.',
    ],
  },
];

const LETTER: [number, number] = [612, 792];
const MARGIN = 64;
const BANNER = 110;
const TEXT = { size: 15, lineHeight: 23, maxWidth: LETTER[0] - 2 * MARGIN };

/** One page for each chapter. */
export async function typeset(title: string, chapters: Chapter[]): Promise<Uint8Array<ArrayBuffer>> {
  // Only the few tests that open a PDF pay for loading the library.
  const { PDFDocument, StandardFonts, breakTextIntoLines, rgb } = await import('pdf-lib');
  const pdf = await PDFDocument.create();
  const plain = await pdf.embedFont(StandardFonts.Helvetica);
  const bold = await pdf.embedFont(StandardFonts.HelveticaBold);
  const [width, height] = LETTER;
  const linesIn = (text: string) =>
    breakTextIntoLines(text, [' '], TEXT.maxWidth, (words) => plain.widthOfTextAtSize(words, TEXT.size))
      .length;

  for (const [i, { heading, paragraphs }] of chapters.entries()) {
    const page = pdf.addPage(LETTER);
    page.drawRectangle({ y: height - BANNER, width, height: BANNER, color: rgb(0.23, 0.49, 0.65) });
    page.drawText(heading, { x: MARGIN, y: height - 66, size: 28, font: bold, color: rgb(1, 1, 1) });
    let y = height - BANNER - 56;
    for (const paragraph of paragraphs) {
      page.drawText(paragraph, { x: MARGIN, y, font: plain, ...TEXT });
      y -= (linesIn(paragraph) + 1) * TEXT.lineHeight;
    }
    page.drawText(`${title} · ${i + 1}`, {
      x: MARGIN,
      y: 44,
      size: 10,
      font: plain,
      color: rgb(0.4, 0.4, 0.4),
    });
  }
  return new Uint8Array(await pdf.save({ useObjectStreams: false }));
}
