import { LINE_HEIGHT } from '../clock/timeSize';

/** What the wide column has given up to make room for its chips. */
export interface Fit {
  /** The line height that the clock has lost. */
  cut: number;
  /**
   * One entry for each step by which the weather has given way: first its hours go, then the card. It is the height
   * that was left below a whole clock until then, which tells when the step can be taken back.
   */
  gaveWay: number[];
}

export const LOOSE: Fit = { cut: 0, gaveWay: [] };

export interface Room {
  /** The column's height. */
  column: number;
  /** The height of what stands between the clock and the chips. */
  notes: number;
  /** The height that is left for the chips; below 0 when what stands above them is too tall already. */
  box: number;
  /** The height that all chips would need. */
  full: number;
  /** The clock's size before any cut. */
  baseSize: number;
  hasWeather: boolean;
}

/** The clock shrinks until the chips have this share of the column. The weather has a share for each of its steps. */
const AGAINST_CLOCK = 0.55;
const AGAINST_WEATHER = [0.45, 0.3];

/** Tolerances in pixels. Smaller differences are rounding, and reacting to them would make the clock tremble. */
export const TOO_SHORT = 2;
const TOO_ROOMY = 4;

export const timeSize = (baseSize: number, cut: number) =>
  Math.max(baseSize / 2, baseSize - cut / LINE_HEIGHT);

/** The next step towards a column that fits, or null once it does. The clock shrinks before the weather does. */
export function nextFit(
  { cut, gaveWay }: Fit,
  { column, notes, box, full, baseSize, hasWeather }: Room,
): Fit | null {
  const mostCut = (baseSize / 2) * LINE_HEIGHT;
  const wanted = (share: number) => Math.min(full, share * column);
  /** How much the chips lack of the share that they have against the weather, with `room` for them. */
  const lack = (step: number, room: number) => wanted(AGAINST_WEATHER[step] ?? 0) - Math.max(0, room);

  // The weather comes back only where it would stay, or it would flicker.
  const last = gaveWay.at(-1);
  if (hasWeather && last !== undefined && lack(gaveWay.length - 1, last + mostCut - notes) <= 0)
    return { cut, gaveWay: gaveWay.slice(0, -1) };

  const need = wanted(AGAINST_CLOCK) - box;
  const give = mostCut - cut;
  if (need > TOO_SHORT && give > 1) return { cut: cut + Math.min(need, give), gaveWay };

  if (hasWeather && lack(gaveWay.length, box) > TOO_SHORT)
    return { cut, gaveWay: [...gaveWay, box + notes - cut] };

  return need < -TOO_ROOMY && cut > 0 ? { cut: Math.max(0, cut + need), gaveWay } : null;
}

export interface ChipMeasures {
  /** Each chip's bottom edge when all are laid out. */
  bottoms: number[];
  /** The height of the "+N more" chip. */
  moreHeight: number;
}

export const fullHeight = ({ bottoms }: ChipMeasures) => Math.max(0, ...bottoms);

/** How many of the leading chips show in a box of this height. Unless all do, "+N more" needs a line too. */
export function chipsThatFit(measures: ChipMeasures, height: number, gap: number): number {
  const { bottoms, moreHeight } = measures;
  if (fullHeight(measures) <= height + TOO_SHORT) return bottoms.length;
  return bottoms.findIndex((bottom) => bottom > height - moreHeight - gap);
}

/** Whether "+N more" follows the leading chips. Where even that has no room, nothing shows: a sliver says nothing. */
export const moreFollows = ({ bottoms, moreHeight }: ChipMeasures, count: number, height: number): boolean =>
  count < bottoms.length && moreHeight <= height + TOO_SHORT;
