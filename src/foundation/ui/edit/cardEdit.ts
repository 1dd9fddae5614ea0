import { messageOf } from '@/foundation/server/errors';

/** Equal as JSON: the order of fields matters, and fields without a value don't count. */
export const same = (a: unknown, b: unknown): boolean => JSON.stringify(a) === JSON.stringify(b);

/** A copy of `base` with the listed fields taken from `source`. */
export function mergeCard<T extends object>(base: T, source: T, fields: readonly (keyof T)[]): T {
  const merged = { ...base };
  for (const field of fields) merged[field] = source[field];
  return merged;
}

export function cardChanged<T>(a: T, b: T, fields: readonly (keyof T)[]): boolean {
  return fields.some((field) => !same(a[field], b[field]));
}

/** Shows the change at once and takes it back when the server refuses. Returns the error's text, or null. */
export async function saveNow<T>(
  before: T,
  after: T,
  show: (record: T) => void,
  send: (record: T) => unknown,
): Promise<string | null> {
  show(after);
  try {
    await send(after);
    return null;
  } catch (failure) {
    show(before);
    return messageOf(failure, 'Couldn’t save. Try again.');
  }
}
