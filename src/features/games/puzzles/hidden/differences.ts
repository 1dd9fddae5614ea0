import { mix, pickOne, type Random } from '@/foundation/random';
import { range } from '@/foundation/range';
import { PICTURE_SETS, SAME_TURNED } from './pictureSets';
import { scatter, type Circle, type Item } from './scatter';

/** A picture's size in its own units. */
export const PANEL = { width: 570, height: 470 };
export const PANEL_GAP = 12;
export const DIFFERENCES = 5;

const SIDE_BY_SIDE_FROM = 900;
const CHANGES = ['gone', 'swap', 'big', 'flip', 'swap', 'gone', 'turn'] as const;
const GROWTH = 1.6;
/** A symmetric emoji that leans less than this many degrees looks much the same mirrored. */
const CLEAR_TILT = 12;

interface TwinPictures {
  left: Item[];
  right: Item[];
  diffs: Circle[];
}

function changed(item: Item, change: (typeof CHANGES)[number], set: string[], random: Random): Item {
  if (change === 'gone') return { ...item, gone: true };
  if (change === 'big') return { ...item, s: item.s * GROWTH };
  if (change === 'swap' || SAME_TURNED.has(item.e)) {
    let e = item.e;
    while (e === item.e) e = pickOne(set, random);
    return { ...item, e };
  }
  const mirrored = change === 'flip' && Math.abs(item.rot) >= CLEAR_TILT;
  return mirrored ? { ...item, flip: true } : { ...item, rot: item.rot + 180 };
}

export function makeTwins(mode: string, random: Random = Math.random): TwinPictures {
  const set = pickOne(Object.values(PICTURE_SETS), random);
  const count = mode === 'hard' ? 40 : 24;
  const places = scatter({ ...PANEL, count, smallest: 46, largest: 70 }, random);
  const left: Item[] = places.map((place) => ({ ...place, e: pickOne(set, random) }));

  const changes = mix(CHANGES, random).slice(0, DIFFERENCES);
  const chosen = mix(range(count), random);
  const right = [...left];
  const diffs = changes.map((change, k) => {
    const at = chosen[k] as number;
    const before = left[at] as Item;
    const after = (right[at] = changed(before, change, set, random));
    return { x: before.x, y: before.y, r: 0.8 * Math.max(before.s, after.s) + 10 };
  });
  return { left, right, diffs };
}

/** Pixels for each unit of a picture. `width` is 0 until the room has been measured. */
export function panelScale(width: number): number {
  const panel = width >= SIDE_BY_SIDE_FROM ? (width - PANEL_GAP) / 2 : width || PANEL.width;
  return Math.min(1, panel / PANEL.width);
}
