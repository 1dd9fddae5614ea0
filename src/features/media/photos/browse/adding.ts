import { messageOf } from '@/foundation/server/errors';
import type { PickedFile } from '@/native/picturePicker.types';
import { MB, saysSpaceIsFull } from '../library';
import type { PhotoLimits } from '../records';

interface Sending {
  limits: PhotoLimits;
  send: (file: Blob) => Promise<unknown>;
  onProgress: (text: string) => void;
}

/** Sends the files one at a time. A failure gives a line of its own, and only a full space ends the round. */
export async function addFiles(files: PickedFile[], { limits, send, onProgress }: Sending) {
  const largest = Math.max(limits.photoMB, limits.videoMB) * MB;
  const failures: string[] = [];
  let added = 0;

  for (const [i, file] of files.entries()) {
    onProgress(`Adding ${i + 1} of ${files.length}…`);
    try {
      if ((file.size ?? 0) > largest) throw new Error(`That file is too big (most ${limits.videoMB} MB).`);
      await send(await file.blob());
      added++;
    } catch (failure) {
      const message = messageOf(failure);
      failures.push(`${file.name}: ${message}`);
      if (saysSpaceIsFull(message)) break;
    }
  }
  return { added, failures };
}
