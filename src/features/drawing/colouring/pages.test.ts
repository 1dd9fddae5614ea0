/*
 * Pins the region order of the pages and the contours that the geometry helpers produce. The table
 * fixes region and line counts and the index found at chosen points, so a region added in the
 * middle of a page changes its count. A sweep then looks for regions that no touch would find, and
 * the last two tests check path strings for known shapes.
 */
import { expect, test } from 'vitest';
import { cC, cP, cut } from './cut';
import { behind, cloud } from './figures';
import { pageByKey, PAGES, regionAt, type ColouringPage } from './pages';
import { PAGE_BOX } from './shapes';

/**
 * The cast hides the undefined of an unknown key, so a misspelt key throws on the first read of
 * its regions.
 */
const pageOf = (key: string) => pageByKey(key) as ColouringPage;

/** Saved colourings hold these indexes. For each page: its regions, its lines, and "x,y=region" samples. */
const STORED: [string, number, number, string][] = [
  [
    'house',
    11,
    0,
    '500,500=6 350,500=5 375,380=7 585,170=3 500,200=4 830,100=2 850,550=9 850,465=10 500,20=-1',
  ],
  ['fish', 10, 3, '600,310=2 195,350=1 470,480=5 470,515=5 150,330=3 470,150=4 675,380=1 500,50=-1'],
  [
    'flower',
    14,
    0,
    '500,255=9 500,160=4 505,335=6 500,330=1 580,520=3 850,130=10 150,150=11 200,150=12 175,160=13',
  ],
  [
    'rocket',
    12,
    0,
    '500,280=10 500,435=11 500,150=9 700,520=1 820,440=0 820,600=0 500,600=6 610,500=8 150,120=2',
  ],
  ['cat', 8, 8, '410,320=3 500,410=5 500,250=2 330,150=0 670,150=1 150,600=6 850,600=7 500,100=-1'],
  [
    'car',
    11,
    3,
    '510,250=2 450,250=3 600,250=4 330,420=7 330,470=9 680,470=10 500,350=5 785,345=6 200,470=-1',
  ],
  ['butterfly', 11, 2, '500,520=8 330,380=0 400,380=2 340,250=4 150,620=9 850,620=10 100,300=-1'],
  [
    'castle',
    53,
    9,
    '80,630=2 530,500=12 300,510=15 285,315=21 805,300=31 463,235=36 520,30=41 75,130=45 700,95=52',
  ],
  [
    'space',
    46,
    2,
    '810,605=0 930,480=2 700,545=3 150,580=7 185,580=9 190,160=18 463,385=25 720,180=34 330,60=37',
  ],
  [
    'sea',
    48,
    19,
    '570,660=3 62,500=5 700,500=9 470,590=10 346,282=16 450,215=18 540,96=42 528,150=44 600,300=-1',
  ],
  [
    'dino',
    43,
    6,
    '400,620=1 400,640=2 120,380=5 130,350=6 318,180=18 492,595=19 608,300=27 901,250=38 655,150=42',
  ],
  ['garden', 56, 6, '60,440=9 520,190=24 180,590=46 420,600=49 420,660=50 405,616=51 473,635=55 60,470=-1'],
  [
    'firetruck',
    42,
    3,
    '100,635=1 200,350=11 540,330=13 145,277=20 250,505=23 70,470=35 70,560=38 160,277=-1',
  ],
  [
    'mandala',
    60,
    0,
    '500,350=0 580,350=2 636,406=11 500,60=19 680,350=20 740,350=28 685,427=36 790,428=44 90,90=56',
  ],
  [
    'train',
    58,
    4,
    '150,635=1 25,590=6 700,420=11 805,330=17 600,515=22 860,550=29 120,430=39 205,360=42 800,262=51',
  ],
];

test.each(STORED)('the regions of %s keep their places', (key, regions, lines, samples) => {
  const page = pageOf(key);
  // Keeps each coordinate pair and recomputes just the index after it, so a failure shows the
  // wrong index beside its point.
  const found = samples.replace(
    /(\d+),(\d+)=-?\d+/g,
    (_, x, y) => `${x},${y}=${regionAt(page, Number(x), Number(y))}`,
  );
  expect([page.regions.length, page.lines.length, found]).toEqual([regions, lines, samples]);
});

test.each(PAGES.map(({ key }) => key))('a finger can reach every region of %s', (key) => {
  const page = pageOf(key);
  // A region stays in this set if later ones cover it or if it slips between grid points 5 apart.
  // A miss gives −1, which the set never holds.
  const unreached = new Set(page.regions.keys());
  for (let y = 0; y <= PAGE_BOX.h; y += 5) {
    for (let x = 0; x <= PAGE_BOX.w; x += 5) unreached.delete(regionAt(page, x, y));
  }
  expect([...unreached]).toEqual([]);
});

test('a cut follows the rim of what bites into it', () => {
  const trunk = cP([
    [830, 600],
    [870, 600],
    [870, 466],
    [830, 466],
  ]);
  // The trunk's top corners lie about 88.3 from the circle's centre, inside its radius of 90, so
  // the whole top edge goes and the sides end at 380 + √(90² − 20²) ≈ 467.7. The contour starts at
  // the right side's first kept sample, 466 + 134 / 24 ≈ 471.6. Its last point may repeat, as the
  // rim's exit and the trunk's entry fall together.
  expect(cut(trunk, [cC(850, 380, 90)]).d).toMatch(
    /^M870 471.6L[^M]*L830 467.7L831.3 468L[^M]*L868.7 468(L870 467.7)+Z$/,
  );
});

test('a ring parts its planet in two, and a cloud keeps only its outer rim', () => {
  const cornersOf = (d: string) =>
    d
      .split('M')
      .slice(1)
      .map((contour) => contour.split('L').length);
  // Of each 85 points, 13 follow the ring's edge and 72 the planet's rim.
  expect(cornersOf(behind(820, 520, 110, [820, 520, 190, 40, -15]).d)).toEqual([85, 85]);
  expect(cornersOf(cloud([780, 110, 40], [830, 90, 50], [880, 115, 40]).d)).toEqual([111]);
});
