import { messageOf } from '@/foundation/server/errors';
import { listed } from '@/foundation/words';
import type { PickedFile } from '@/native/picturePicker.types';
import { MB, saysSpaceIsFull } from '../library';
import type { PhotoLimits } from '../records';

export const MOST_AT_ONCE = 20;
const MOST_NAMED = 3;

export interface Added {
  added: number;
  /** The lines that say what wasn’t added, and why. */
  failures: string[];
}

interface Sending {
  limits: PhotoLimits;
  send: (content: PickedFile['content']) => Promise<unknown>;
  onProgress: (text: string) => unknown;
}

/** "a.png, b.png and 5 more: That file isn’t a photo." */
function refusalLine(reason: string, names: string[]): string {
  const unnamed = names.length - MOST_NAMED;
  const shown = unnamed > 0 ? [...names.slice(0, MOST_NAMED), `${unnamed} more`] : names;
  return `${listed(shown)}: ${reason}`;
}

/**
 * Sends the files one at a time. Each reason for a refusal gets one line, and only a full space ends the round: those
 * that are left would find no room either.
 */
export async function addFiles(files: PickedFile[], { limits, send, onProgress }: Sending): Promise<Added> {
  const largest = Math.max(limits.photoMB, limits.videoMB) * MB;
  // A browser lets people choose as many as they like.
  const round = files.slice(0, MOST_AT_ONCE);
  const refused = new Map<string, string[]>();
  let added = 0;

  for (const [i, file] of round.entries()) {
    onProgress(`Adding ${i + 1} of ${round.length}…`);
    try {
      if ((file.size ?? 0) > largest) throw new Error(`That file is too big (most ${limits.videoMB} MB).`);
      await send(file.content);
      added++;
    } catch (failure) {
      const message = messageOf(failure);
      const full = saysSpaceIsFull(message);
      const unsent = full ? round.slice(i) : [file];
      refused.set(message, [...(refused.get(message) ?? []), ...unsent.map(({ name }) => name)]);
      if (full) break;
    }
  }
  for (const file of files) file.discard?.();

  const failures = [...refused].map(([reason, names]) => refusalLine(reason, names));
  const left = files.length - round.length;
  if (left > 0) failures.push(`Only ${MOST_AT_ONCE} can be added at once. The other ${left} weren’t added.`);
  return { added, failures };
}
