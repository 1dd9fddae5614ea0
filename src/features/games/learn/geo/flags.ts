import {
  around,
  bar,
  columns,
  disc,
  field,
  nordicCross,
  path,
  polygon,
  rect,
  rows,
  star,
  stripes,
  type Primitive,
} from './flagShapes';

const WHITE = '#fff';
const BLACK = '#000';
const UNION_BLUE = '#012169';
const UNION_RED = '#c8102e';

/** The Union Jack at the top left: the whole flag at scale 1, a canton at scale 0.5. */
function unionJack(scale: number): Primitive[] {
  const [width, height] = [60 * scale, 40 * scale];
  const saltire = (thickness: number, fill: string) => {
    const [dx, dy] = [thickness * scale * 0.9, thickness * scale * 0.6];
    return [
      polygon(
        [
          [0, 0],
          [dx, 0],
          [width, height - dy],
          [width, height],
          [width - dx, height],
          [0, dy],
        ],
        fill,
      ),
      polygon(
        [
          [width, 0],
          [width, dy],
          [dx, height],
          [0, height],
          [0, height - dy],
          [width - dx, 0],
        ],
        fill,
      ),
    ];
  };
  const cross = (thickness: number, fill: string) => [
    rect((width - thickness * scale) / 2, 0, thickness * scale, height, fill),
    rect(0, (height - thickness * scale) / 2, width, thickness * scale, fill),
  ];
  return [
    field(UNION_BLUE),
    ...saltire(8, WHITE),
    ...saltire(2.8, UNION_RED),
    ...cross(12, WHITE),
    ...cross(7.2, UNION_RED),
  ];
}

/** Three bars of Korea's flag, facing the centre from `degrees`. A bar that is not whole has a gap. */
function trigram(degrees: number, whole: boolean[]): Primitive[] {
  return whole.flatMap((isWhole, i) => {
    const middle = around([30, 20], 14.5 + i * 2.6, degrees);
    const along = (distance: number) => around(middle, distance, degrees + 90);
    if (isWhole) return [bar(along(-5), along(5), 1.7, BLACK)];
    return [bar(along(-5), along(-0.6), 1.7, BLACK), bar(along(0.6), along(5), 1.7, BLACK)];
  });
}

/** A five-pointed star drawn in lines. */
function pentagram(radius: number, width: number, fill: string): Primitive[] {
  const tip = (i: number) => around([30, 20.5], radius, i * 144);
  return [0, 1, 2, 3, 4].map((i) => bar(tip(i), tip(i + 1), width, fill));
}

const SEVEN = { points: 7, waist: 0.45 };
const MAPLE_LEAF =
  'M30 4.5L32.6 9.4L35.4 8.2L34.2 17L38 13.6L38.8 15.8L42.6 15L41.4 19.8L43 20.8L36 26.6L36.8 29L30.6 28.2V35H29.4V28.2L23.2 29L24 26.6L17 20.8L18.6 19.8L17.4 15L21.2 15.8L22 13.6L25.8 17L24.6 8.2L27.4 9.4Z';

/** Every flag is drawn 3:2, with its emblem made simple. Later shapes are painted over earlier ones. */
export const FLAGS: Record<string, Primitive[]> = {
  AR: [...rows('#74acdf', WHITE, '#74acdf'), disc(30, 20, 3.6, '#f6b40e')],
  AU: [
    ...unionJack(0.5),
    star(15, 30, 6, WHITE, SEVEN),
    star(45, 7, 2.9, WHITE, SEVEN),
    star(37.5, 17.5, 2.9, WHITE, SEVEN),
    star(52, 15, 2.9, WHITE, SEVEN),
    star(45, 33, 2.9, WHITE, SEVEN),
    star(48, 21.5, 1.7, WHITE),
  ],
  BR: [
    field('#009c3b'),
    path('M30 3.5L55 20L30 36.5L5 20Z', '#ffdf00'),
    disc(30, 20, 10, '#002776'),
    path('M20.6 16.6Q31.5 15 39.8 22L39.2 23.8Q31 17 20.1 18.6Z', WHITE),
    disc(25, 23, 0.5, WHITE),
    disc(30, 26, 0.5, WHITE),
    disc(34, 24.5, 0.5, WHITE),
    disc(33, 15, 0.5, WHITE),
  ],
  CA: [field('#d52b1e'), rect(15, 0, 30, 40, WHITE), path(MAPLE_LEAF, '#d52b1e')],
  CD: [
    field('#007fff'),
    path('M0 30L56 0H60V10L4 40H0Z', '#f7d618'),
    path('M0 32L60 0V8L0 40Z', '#ce1021'),
    star(11, 11, 8, '#f7d618'),
  ],
  CL: [
    rect(0, 0, 60, 20, WHITE),
    rect(0, 20, 60, 20, '#d52b1e'),
    rect(0, 0, 20, 20, '#0039a6'),
    star(10, 10.4, 5.4, WHITE),
  ],
  CN: [
    field('#de2910'),
    star(10, 10, 6, '#ffde00'),
    star(20, 4, 2, '#ffde00', { turn: 23 }),
    star(24, 8, 2, '#ffde00', { turn: 46 }),
    star(24, 14, 2, '#ffde00'),
    star(20, 18, 2, '#ffde00', { turn: 21 }),
  ],
  CO: [rect(0, 0, 60, 20, '#fcd116'), rect(0, 20, 60, 10, '#003893'), rect(0, 30, 60, 10, '#ce1126')],
  DE: rows(BLACK, '#d00', '#ffce00'),
  DZ: [
    rect(0, 0, 30, 40, '#006233'),
    rect(30, 0, 30, 40, WHITE),
    path(
      'M38.7 15Q35.8 10 30 10Q20.6 10.6 20 20Q20.6 29.4 30 30Q35.8 30 38.7 25Q36.3 28 32.4 28Q24.9 27.5 24.4 20Q24.9 12.5 32.4 12Q36.3 12 38.7 15Z',
      '#d21034',
    ),
    star(34, 20, 5, '#d21034', { turn: 90 }),
  ],
  EG: [
    ...rows('#ce1126', WHITE, BLACK),
    path(
      'M28.6 14.4H31.2V16.6L34.4 16.2V23.8L31.8 22L33.2 25.6H26.8L28.2 22L25.6 23.8V16.2L29 16.6V15.4H28Z',
      '#c09300',
    ),
  ],
  ES: [
    field('#aa151b'),
    rect(0, 10, 60, 20, '#f1bf00'),
    path('M15 17H23V23Q23 26 19 26Q15 26 15 23Z', '#aa151b'),
    rect(19, 17, 4, 4, '#eee'),
    rect(15, 21, 4, 2.6, '#c8b100'),
    path('M16 16.4L15 13.8L17.6 14.8L19 13L20.4 14.8L23 13.8L22 16.4Z', '#aa151b'),
    rect(11.8, 16, 1.6, 10, '#eee'),
    rect(24.6, 16, 1.6, 10, '#eee'),
  ],
  ET: [
    ...rows('#078930', '#fcdd09', '#da121a'),
    disc(30, 20, 11, '#0f47af'),
    ...pentagram(8, 0.9, '#fcdd09'),
  ],
  FI: [field(WHITE), ...nordicCross(22, 10, '#002f6c')],
  FR: columns('#0055a4', WHITE, '#ef4135'),
  GB: unionJack(1),
  GR: [
    ...stripes(9, '#0d5eaf', WHITE),
    rect(0, 0, 22.2, 22.2, '#0d5eaf'),
    rect(8.9, 0, 4.4, 22.4, WHITE),
    rect(0, 8.9, 22.2, 4.4, WHITE),
  ],
  ID: rows('#e70011', WHITE),
  IE: columns('#169b62', WHITE, '#ff883e'),
  IN: [
    ...rows('#f93', WHITE, '#138808'),
    disc(30, 20, 5.4, '#000080'),
    disc(30, 20, 4.7, WHITE),
    star(30, 20, 5, '#000080', { points: 12, waist: 0.25 }),
  ],
  IR: [
    ...rows('#239f40', WHITE, '#da0000'),
    path('M28.6 15.8Q21.6 20.6 29.2 24.6Q24.8 20.6 28.6 15.8Z', '#da0000'),
    path('M31.4 15.8Q38.4 20.6 30.8 24.6Q35.2 20.6 31.4 15.8Z', '#da0000'),
    path('M29.3 15H30.7V24L30 25.6L29.3 24Z', '#da0000'),
    rect(0, 11.6, 60, 0.6, WHITE),
    rect(0, 27.8, 60, 0.6, WHITE),
  ],
  IT: columns('#009246', WHITE, '#ce2b37'),
  JP: [field(WHITE), disc(30, 20, 12, '#bc002d')],
  KE: [
    ...rows(BLACK, '#b00', '#060'),
    rect(0, 12, 60, 2, WHITE),
    rect(0, 26, 60, 2, WHITE),
    bar([23, 6], [37, 34], 0.9, WHITE),
    bar([37, 6], [23, 34], 0.9, WHITE),
    path('M30 8Q42 20 30 32Q18 20 30 8Z', BLACK),
    path('M30 8Q37.4 20 30 32Q22.6 20 30 8Z', '#b00'),
    rect(29.5, 10.5, 1, 7, WHITE),
    rect(29.5, 22.5, 1, 7, WHITE),
    disc(30, 20, 1.4, WHITE),
  ],
  KR: [
    field(WHITE),
    disc(30, 20, 10, '#cd2e3a'),
    path('M20 20a10 10 0 0 0 20 0Z', '#0047a0'),
    disc(25, 20, 5, '#cd2e3a'),
    disc(35, 20, 5, '#0047a0'),
    ...trigram(-56, [true, true, true]),
    ...trigram(56, [false, true, false]),
    ...trigram(124, [false, false, false]),
    ...trigram(236, [true, false, true]),
  ],
  KZ: [
    field('#00afca'),
    star(32, 17, 10, '#fec50c', { points: 24, waist: 0.7 }),
    disc(32, 17, 6.8, '#00afca'),
    disc(32, 17, 6, '#fec50c'),
    path('M18 22Q24 29.6 32 28.4Q40 29.6 46 22Q44 31.6 34 31.6L32 34L30 31.6Q20 31.6 18 22Z', '#fec50c'),
    ...[5, 11, 17, 23, 29, 35].map((y) => star(5, y, 3, '#fec50c', { points: 4, waist: 0.5 })),
  ],
  MA: [field('#c1272d'), ...pentagram(10, 1.4, '#006233')],
  MN: [
    ...columns('#c4272f', '#015197', '#c4272f'),
    path('M10 6Q13.4 11.4 10 11.6Q6.6 11.4 10 6Z', '#f9cf02'),
    disc(10, 14.6, 2.4, '#f9cf02'),
    rect(4, 18.6, 2, 15, '#f9cf02'),
    rect(14, 18.6, 2, 15, '#f9cf02'),
    path('M7 18.6H13L10 21Z', '#f9cf02'),
    rect(7, 21.4, 6, 1, '#f9cf02'),
    disc(10, 26, 2.9, '#f9cf02'),
    rect(7, 29.6, 6, 1, '#f9cf02'),
    path('M7 31.2H13L10 33.6Z', '#f9cf02'),
  ],
  MX: [
    ...columns('#006847', WHITE, '#ce1126'),
    path('M23 20Q23.6 27 30 27Q36.4 27 37 20Q35 25 30 25Q25 25 23 20Z', '#3f8f3f'),
    path(
      'M25.6 16.6L28 14.8L29.4 16.4L31 12.8Q36.4 15.6 35.4 22.6L32 21.2L30.8 24H28.8L29.2 21.4Q27 19.6 27.4 16.8Z',
      '#7b4a1e',
    ),
  ],
  NG: columns('#008751', WHITE, '#008751'),
  NO: [field('#ba0c2f'), ...nordicCross(22, 10, WHITE), ...nordicCross(22, 5, '#00205b')],
  NZ: [
    ...unionJack(0.5),
    ...(
      [
        [45, 8],
        [38, 18],
        [52, 16],
        [45, 32],
      ] as const
    ).flatMap(([x, y]) => [star(x, y, 4, WHITE), star(x, y, 2.7, UNION_RED)]),
  ],
  PE: columns('#d91023', WHITE, '#d91023'),
  PK: [
    field('#01411c'),
    rect(0, 0, 15, 40, WHITE),
    disc(37.5, 20, 12, WHITE),
    disc(40.6, 17.2, 11, '#01411c'),
    star(43.5, 14.8, 4, WHITE, { turn: 48 }),
  ],
  PL: rows(WHITE, '#dc143c'),
  PT: [
    rect(0, 0, 24, 40, '#060'),
    rect(24, 0, 36, 40, '#f00'),
    disc(24, 20, 9, '#fc0'),
    path('M19 14H29V22Q29 26.6 24 26.6Q19 26.6 19 22Z', '#f00'),
    path('M21 16H27V22Q27 24.6 24 24.6Q21 24.6 21 22Z', WHITE),
    rect(23.3, 17, 1.4, 6.4, '#039'),
    rect(21.7, 19.4, 4.6, 1.6, '#039'),
  ],
  RU: rows(WHITE, '#0039a6', '#d52b1e'),
  SA: [
    field('#006c35'),
    ...[14, 18, 21, 26, 30, 33, 38, 41, 45].map((x, i) =>
      rect(x, 9 + (i % 3) * 1.5, 1.2, 11 - (i % 3) * 1.5, WHITE),
    ),
    rect(14, 19, 8.2, 1.4, WHITE),
    rect(24, 19, 10.2, 1.4, WHITE),
    rect(36, 19, 10.2, 1.4, WHITE),
    path('M14 28H46V29.6H17Z', WHITE),
    rect(41, 26.4, 1.2, 4.8, WHITE),
  ],
  SE: [field('#006aa7'), ...nordicCross(21, 8, '#fecc00')],
  TH: rows('#a51931', WHITE, '#2d2a4a', '#2d2a4a', WHITE, '#a51931'),
  TR: [
    field('#e30a17'),
    disc(22, 20, 10, WHITE),
    disc(25, 20, 8, '#e30a17'),
    star(33, 20, 5, WHITE, { turn: -90 }),
  ],
  UA: rows('#0057b7', '#ffd700'),
  US: [
    ...stripes(13, '#b22234', WHITE),
    rect(0, 0, 26, 21.6, '#3c3b6e'),
    ...[3.2, 8.2, 13.2, 18.2].flatMap((y) => [3, 8, 13, 18, 23].map((x) => disc(x, y, 1, WHITE))),
  ],
  VE: [
    ...rows('#fc0', '#00247d', '#cf142b'),
    ...[-70, -50, -30, -10, 10, 30, 50, 70].map((degrees) =>
      star(...around([30, 28], 12, degrees), 1.6, WHITE),
    ),
  ],
  ZA: [
    rect(0, 0, 60, 20, '#de3831'),
    rect(0, 20, 60, 20, '#002395'),
    path('M0 0H12L32 13.3H60V26.7H32L12 40H0Z', WHITE),
    path('M0 0H7.2L31.2 16H60V24H31.2L7.2 40H0Z', '#007a4d'),
    path('M0 4.8L22.8 20L0 35.2Z', '#ffb612'),
    path('M0 8L18 20L0 32Z', BLACK),
  ],
};
