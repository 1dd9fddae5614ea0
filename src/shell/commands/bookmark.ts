import type { clock } from '@/foundation/clock/clock';
import { MINUTE_MS } from '@/foundation/clock/units';
import { isRecord, parseJson } from '@/foundation/json';
import type { TextFiles } from '@/native/textFiles.types';

const FILE = 'orvo-commands.json';

/** Any restart is over by then. What a screen misses while it is off for longer, such as a call to dinner, is past. */
export const RESTART_MS = 5 * MINUTE_MS;

export type Bookmark = ReturnType<typeof createBookmark>;

/** Keeps the place in the screen's queue over a restart, so that a timer sent meanwhile still starts. */
export function createBookmark(files: TextFiles, { now, unsure }: Pick<typeof clock, 'now' | 'unsure'>) {
  async function read(): Promise<number | null> {
    const noted = parseJson(await files.read(FILE).catch(() => null));
    if (!isRecord(noted) || typeof noted.cursor !== 'number') return null;
    const isRecent = !unsure.getState() && Math.abs(now() - Number(noted.at)) < RESTART_MS;
    return isRecent ? noted.cursor : null;
  }

  function write(cursor: number | null): void {
    const text = cursor === null ? '' : JSON.stringify({ cursor, at: now() });
    files.write(FILE, text).catch(() => {
      // If this fails, the next answer is noted within half a minute.
    });
  }

  return { read, write };
}
