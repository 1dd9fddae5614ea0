import fs from 'node:fs';
import { PNG } from 'pngjs';
import { SHOTS, SIZES, THEMES } from './look';

const GAP = 12;
const SHEET_WIDTH = Object.values(SIZES).reduce((sum, { width }) => sum + width + GAP, 0);
const ROW_HEIGHT = Math.max(...Object.values(SIZES).map(({ height }) => height)) + GAP;

/** Joins the pictures of each `look` into one sheet, with a row for each theme and a column for each size. */
export default function contactSheets(): void {
  if (!fs.existsSync(SHOTS)) return;
  for (const name of fs.readdirSync(SHOTS)) {
    const sheet = new PNG({ width: SHEET_WIDTH, height: THEMES.length * ROW_HEIGHT });
    sheet.data.fill(128);
    THEMES.forEach((theme, row) => {
      let left = 0;
      for (const [size, { width }] of Object.entries(SIZES)) {
        const file = `${SHOTS}/${name}/${theme}-${size}.png`;
        if (fs.existsSync(file)) {
          const shot = PNG.sync.read(fs.readFileSync(file));
          PNG.bitblt(shot, sheet, 0, 0, shot.width, shot.height, left, row * ROW_HEIGHT);
        }
        left += width + GAP;
      }
    });
    fs.writeFileSync(`${SHOTS}/../${name}.png`, PNG.sync.write(sheet, { colorType: 2 }));
  }
  fs.rmSync(SHOTS, { recursive: true });
}
