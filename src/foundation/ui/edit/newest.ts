import { sameCaller } from '@/foundation/server/api';
import { ApiError, saving } from '@/foundation/server/errors';
import { replayFields, type TextField } from './replay';

const SOMEBODY_ELSE = 'Somebody else is using Hobri here now.';

/**
 * Reads a record again that is about to be saved whole: what is shown may be hours old. Without an answer it is the
 * shown one, because some writes can wait for the connection.
 */
export const newest = <T>(shown: T, read: () => Promise<T | undefined>): Promise<T> =>
  saving(async () => {
    const isSameCaller = sameCaller();
    const found = await read().catch((failure: unknown) => {
      if (failure instanceof ApiError && failure.status === 0) return undefined;
      throw failure;
    });
    if (!isSameCaller()) throw new ApiError(401, SOMEBODY_ELSE);
    return found ?? shown;
  });

/**
 * What to send for a record that was opened as `before` and edited to `after`: the edit, laid over the newest record.
 * It has the fields of `after` and no others. `notes` are those in which people write freely.
 */
export async function overNewest<T extends object>(
  before: T,
  after: T,
  read: () => Promise<T | undefined>,
  notes?: TextField<T>[],
): Promise<T> {
  return replayFields(before, after, await newest(before, read), notes) as T;
}

/** The same for a record of a list. A new one has no `id` yet, and goes as it is. */
export async function overNewestIn<T extends { id?: string }>(
  before: T,
  after: T,
  readList: () => Promise<T[]>,
  notes?: TextField<T>[],
): Promise<T> {
  const { id } = after;
  if (!id) return after;
  return overNewest(before, after, async () => (await readList()).find((one) => one.id === id), notes);
}
