import fs from 'node:fs';
import { PNG } from 'pngjs';
import { SHOTS, SIZES, THEMES } from './look';

const GAP = 12;
const { phone, kitchen } = SIZES;

/** Joins the pictures of each `look` into one sheet: a row per theme, the phone beside the kitchen screen. */
export default function contactSheets(): void {
  if (!fs.existsSync(SHOTS)) return;
  for (const name of fs.readdirSync(SHOTS)) {
    const sheet = new PNG({ width: phone.width + GAP + kitchen.width, height: 2 * phone.height + GAP });
    sheet.data.fill(128);
    THEMES.forEach((theme, row) => {
      for (const [size, left] of [
        ['phone', 0],
        ['kitchen', phone.width + GAP],
      ] as const) {
        const file = `${SHOTS}/${name}/${theme}-${size}.png`;
        if (!fs.existsSync(file)) continue;
        const shot = PNG.sync.read(fs.readFileSync(file));
        PNG.bitblt(shot, sheet, 0, 0, shot.width, shot.height, left, row * (phone.height + GAP));
      }
    });
    fs.writeFileSync(`${SHOTS}/../${name}.png`, PNG.sync.write(sheet, { colorType: 2 }));
  }
  fs.rmSync(SHOTS, { recursive: true });
}
