import { mix, pickOne, type Random } from '@/foundation/random';
import { FIND_SETS } from './pictureSets';
import { scatter, type Circle, type Item } from './scatter';

const TARGETS = 5;
const WIDEST = 1180;
const WIDE_FROM = 700;
const SMALLEST_SCALE = 0.55;
/** In pixels. A narrow picture has nothing smaller in it, and a wide one is shrunk no further. */
export const SMALLEST_THING = 22;

interface HiddenPicture {
  width: number;
  height: number;
  spots: Item[];
  /** The spots to find. No other spot shows their emoji. */
  targets: Item[];
}

export function makeHiddenPicture(
  mode: string,
  theme: string | undefined,
  room: number,
  random: Random = Math.random,
): HiddenPicture {
  const width = Math.min(Math.floor(room), WIDEST);
  const wide = width >= WIDE_FROM;
  // In hundredths, since 390 × 1.15 falls just short of 448.5 in floating point.
  const height = Math.round((width * (wide ? 43 : 115)) / 100);
  const level =
    mode === 'hard' ? { count: 130, smallest: 30, largest: 46 } : { count: 60, smallest: 40, largest: 60 };
  const sized = (px: number) =>
    Math.max(wide ? 0 : SMALLEST_THING, px * Math.max(width / WIDEST, SMALLEST_SCALE));
  const crowd = {
    width,
    height,
    count: wide ? level.count : Math.round(level.count * 0.7),
    smallest: sized(level.smallest),
    largest: sized(level.largest),
  };

  const set = mix(FIND_SETS[theme === 'food' || theme === 'things' ? theme : 'animals'], random);
  const [wanted, fillers] = [set.slice(0, TARGETS), set.slice(TARGETS)];
  const spots = scatter(crowd, random).map((place, i) => ({
    ...place,
    e: wanted[i] ?? pickOne(fillers, random),
  }));
  return { width, height, spots, targets: spots.slice(0, TARGETS) };
}

export const reachOf = ({ x, y, s }: Item): Circle => ({ x, y, r: 0.6 * s + 6 });
export const ringOf = ({ x, y, s }: Item): Circle => ({ x, y, r: 0.75 * s });
