import { concat, fromUtf8, readU32le, u32le, utf8 } from './bytes';
import { AdbError } from './errors';
import { NO_DATA } from './message';
import type { AdbStream } from './stream';

export const SYNC_DATA_MAX = 65_536;
const ANSWER_LIMIT_MS = 60_000;

export type ReadRange = (offset: number, length: number) => Promise<Uint8Array>;
export type Progress = (sent: number, size: number) => void;

interface OutgoingFile {
  path: string;
  mode: number;
  size: number;
  read: ReadRange;
  onProgress?: Progress;
}

/** Four letters and a word, which is the payload's length where there is a payload. */
export function syncRecord(id: string, body: Uint8Array | number): Uint8Array {
  const [word, payload] = typeof body === 'number' ? [body, NO_DATA] : [body.length, body];
  return concat(utf8(id), u32le(word), payload);
}

/** Copies one file over an open "sync:" stream. */
export async function sendFile(stream: AdbStream, file: OutgoingFile): Promise<void> {
  try {
    await sendRecords(stream, file);
  } catch (error) {
    // Why the device refused the file says more than that it then hung up.
    if (!stream.hasNews) throw error;
  }

  const answer = await stream.readExactly(8, ANSWER_LIMIT_MS);
  const id = fromUtf8(answer.subarray(0, 4));
  if (id === 'FAIL') {
    const why = fromUtf8(await stream.readExactly(readU32le(answer, 4)));
    throw new AdbError('failed', `The device refused the file: ${why}`);
  }
  if (id !== 'OKAY') throw new AdbError('protocol', 'Unexpected answer to the file copy');
  // The file has arrived by now, so a failed QUIT doesn't matter.
  await stream.write(syncRecord('QUIT', 0)).catch(() => undefined);
}

async function sendRecords(stream: AdbStream, { path, mode, size, read, onProgress }: OutgoingFile) {
  await stream.write(syncRecord('SEND', utf8(`${path},${mode}`)));
  for (let sent = 0; sent < size;) {
    // A device answers before the end only to refuse the file, for example when it is full.
    if (stream.hasNews) return;
    const bytes = await read(sent, Math.min(SYNC_DATA_MAX, size - sent));
    if (!bytes.length) throw new AdbError('failed', 'The file ended early');
    await stream.write(syncRecord('DATA', bytes));
    sent += bytes.length;
    onProgress?.(sent, size);
  }
  await stream.write(syncRecord('DONE', Math.floor(Date.now() / 1000)));
}
