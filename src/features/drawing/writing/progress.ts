import { DAY_MS } from '@/foundation/clock/units';
import { CHARS, SET_LABEL, SETS, type LetterModel, type SetKey } from './letters';
import type { WritingStat, WritingTry } from './records';

const PICK_UP_WITHIN_MS = 14 * DAY_MS;

/** A character by its place in a set. */
export interface Place {
  set: SetKey;
  index: number;
}

export function modelAt({ set, index }: Place): LetterModel {
  const model = CHARS[set][index];
  if (!model) throw new Error(`No character ${index} in ${set}`);
  return model;
}

type Rows = readonly WritingStat[];

export const rowOf = (rows: Rows, set: SetKey, ch: string) =>
  rows.find((row) => row.set === set && row.ch === ch);

/** The rows once a try is counted. Its row comes last. */
export function withTry(
  rows: Rows,
  { set, ch, stars }: Pick<WritingTry, 'set' | 'ch' | 'stars'>,
  now: number,
): WritingStat[] {
  const before = rowOf(rows, set, ch);
  const tries = (before?.tries ?? 0) + 1;
  const best = Math.max(before?.best ?? 0, stars);
  const row = { set, ch, tries, best, last: stars, lastAt: new Date(now).toISOString() };
  return [...rows.filter((other) => other !== before), row];
}

/** The character after the one written last, unless that was long ago. */
export function placeToPickUp(rows: Rows, now: number): Place | undefined {
  const [latest] = [...rows].sort((a, b) => Date.parse(b.lastAt) - Date.parse(a.lastAt));
  if (!latest || !SETS.includes(latest.set)) return undefined;
  const models = CHARS[latest.set];
  const index = models.findIndex(({ ch }) => ch === latest.ch);
  const recent = now - Date.parse(latest.lastAt) < PICK_UP_WITHIN_MS;
  return recent && index >= 0
    ? { set: latest.set, index: Math.min(index + 1, models.length - 1) }
    : undefined;
}

/** The place `step` characters on, going around within the set. */
export function stepped({ set, index }: Place, step: number): Place {
  const count = CHARS[set].length;
  return { set, index: (index + step + count) % count };
}

export function markOf(row: WritingStat | undefined): string {
  if (!row) return '';
  return row.best === 3 ? '⭐' : '✓';
}

export function progressLine(rows: Rows, set: SetKey, ch: string): string {
  const done = CHARS[set].filter((model) => rowOf(rows, set, model.ch)).length;
  const row = rowOf(rows, set, ch);
  const best = row ? ` · ${ch}: best ${'⭐'.repeat(row.best)}` : '';
  return `${SET_LABEL[set]}: ${done} of ${CHARS[set].length} done${best}`;
}
