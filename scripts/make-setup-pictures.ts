/** Draws the step pictures of "Set up a frame by hand": `CHROMIUM=<path> npx tsx scripts/make-setup-pictures.ts`. */
import { chromium } from '@playwright/test';

const WIDTH = 1120;
const HEIGHT = 630;
const INK = '#37414A';
const GREY = '#C9D0D6';
const PALE = '#EEF1F4';
const MARK = '#E4572E';

const box = (x: number, y: number, width: number, height: number, fill: string, radius = 10) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${radius}" fill="${fill}"/>`;

const text = (x: number, y: number, words: string, size = 34, fill = INK) =>
  `<text x="${x}" y="${y}" font-size="${size}" font-weight="700" fill="${fill}">${words.replace('&', '&amp;')}</text>`;

/** Stands for words that don't matter to the step. */
const bar = (x: number, y: number, width: number) => box(x, y, width, 16, GREY, 8);

const times = (count: number, draw: (i: number) => string) =>
  Array.from({ length: count }, (_, i) => draw(i)).join('');

const ring = (x: number, y: number, width: number, height: number) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="18" fill="none" stroke="${MARK}" stroke-width="8"/>`;

/** A label whose point touches (x, y) from the right. */
const callout = (x: number, y: number, words: string) =>
  `<path d="M${x} ${y}l28 -20v40z" fill="${MARK}"/>` +
  box(x + 24, y - 32, 44 + words.length * 18, 64, MARK, 16) +
  text(x + 46, y + 11, words, 32, '#fff');

const gridIcon = (x: number, y: number) =>
  times(4, (i) => box(x + (i % 2) * 24, y + Math.floor(i / 2) * 24, 18, 18, INK, 4));

const calendarApp =
  box(24, 24, 110, 582, PALE, 0) +
  times(4, (i) => box(58, 60 + i * 84, 42, 42, GREY)) +
  gridIcon(58, 524) +
  bar(170, 62, 220) +
  times(28, (i) => {
    const [x, y] = [170 + (i % 7) * 128, 112 + Math.floor(i / 7) * 120];
    return box(x, y, 118, 110, PALE) + (i % 3 === 1 ? bar(x + 14, y + 44, 86) : '');
  });

const settingsMenu = (chosen: string) =>
  box(24, 24, 300, 582, PALE, 0) +
  text(60, 90, 'Settings', 38) +
  times(5, (i) => bar(60, 150 + i * 72, 200 - (i % 3) * 34)) +
  chosen +
  text(60, 556, 'About');

const listRow = (x: number, y: number, label?: string) =>
  box(x, y, 1060 - x, 84, PALE) + (label ? text(x + 28, y + 54, label) : bar(x + 28, y + 34, 240));

const PICTURES = {
  'frame-1-main': calendarApp + ring(38, 504, 82, 82) + callout(134, 545, 'Tap the grid icon'),
  'frame-2-more':
    `<g opacity="0.45">${calendarApp}</g>` +
    box(146, 290, 250, 300, GREY, 18) +
    box(150, 294, 242, 292, '#fff', 15) +
    times(3, (i) => bar(184, 334 + i * 58, 160 - i * 24)) +
    text(184, 548, 'More') +
    ring(164, 498, 214, 76) +
    callout(392, 536, '1. Tap More') +
    box(420, 190, 270, 270, GREY, 18) +
    box(424, 194, 262, 262, '#fff', 15) +
    times(2, (i) => bar(460, 240 + i * 62, 170 - i * 40)) +
    text(460, 408, 'Settings') +
    ring(440, 358, 230, 76) +
    callout(686, 396, '2. Tap Settings'),
  'frame-3-settings':
    settingsMenu('') +
    times(4, (i) => listRow(360, 60 + i * 104)) +
    ring(40, 506, 268, 76) +
    callout(322, 544, 'Tap About'),
  'frame-4-about':
    settingsMenu(box(40, 506, 268, 76, GREY)) +
    times(5, (i) => listRow(360, 60 + i * 104, i === 1 ? 'Model' : undefined)) +
    ring(360, 164, 700, 84) +
    callout(520, 206, 'Tap fast, many times'),
  'frame-5-android-settings':
    text(66, 92, '← Exit') +
    ring(46, 44, 170, 72) +
    callout(230, 80, 'Goes back') +
    times(4, (i) =>
      listRow(60, 150 + i * 108, ['Network & internet', undefined, 'Apps & notifications'][i]),
    ) +
    ring(60, 150, 440, 84) +
    callout(514, 192, 'Wi-Fi') +
    ring(60, 366, 440, 84) +
    callout(514, 408, 'Default apps → Home app'),
};

const onFrame = (screen: string) =>
  `<body style="margin:0"><svg width="${WIDTH}" height="${HEIGHT}" font-family="Liberation Sans, Arial, sans-serif" display="block">` +
  `${box(0, 0, WIDTH, HEIGHT, INK, 0)}${box(24, 24, WIDTH - 48, HEIGHT - 48, '#fff', 0)}${screen}</svg>`;

async function main() {
  const browser = await chromium.launch({ executablePath: process.env.CHROMIUM });
  const page = await browser.newPage({ viewport: { width: WIDTH, height: HEIGHT } });
  for (const [name, screen] of Object.entries(PICTURES)) {
    await page.setContent(onFrame(screen));
    await page.screenshot({ path: `assets/setup/${name}.jpg`, type: 'jpeg', quality: 82 });
  }
  await browser.close();
}

void main();
