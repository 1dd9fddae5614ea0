import { same } from './cardEdit';

type Fields = Record<string, unknown>;

const isFields = (value: unknown): value is Fields => typeof value === 'object' && value !== null;
const holds = (list: unknown[], entry: unknown) => list.some((other) => same(other, entry));

/**
 * Applies the change from `before` to `after` to another value, `onto`. Only the fields that differ are touched, and
 * a list gains and loses the same entries. Nothing else is copied from `before`.
 */
export function replay<T>(before: T, after: T, onto: T): T {
  if (same(before, onto)) return after;
  if (same(before, after)) return onto;
  if (Array.isArray(before) && Array.isArray(after) && Array.isArray(onto)) {
    const kept = onto.filter((entry) => holds(after, entry) || !holds(before, entry));
    const added = after.filter((entry) => !holds(before, entry) && !holds(onto, entry));
    return [...kept, ...added] as T;
  }
  if (!isFields(before) || !isFields(after) || !isFields(onto)) return after;
  const fields = Object.keys(after).map((key) => [key, replay(before[key], after[key], onto[key])]);
  return { ...onto, ...Object.fromEntries(fields) };
}
