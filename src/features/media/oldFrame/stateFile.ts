import { parseJson } from '@/foundation/json';
import type { TextFiles } from '@/native/textFiles.types';
import { workQueue } from '@/native/workQueue';
import type { OldFrameStateFile, Refused } from './records';

const FILE_NAME = 'old-frame-import.json';

export type StateFile = ReturnType<typeof createStateFile>;

/** Never fails. Its calls go one at a time, so that noting a refused file cannot undo a pause. */
export function createStateFile(files: TextFiles) {
  const inOrder = workQueue();

  async function read(): Promise<OldFrameStateFile> {
    const text = await files.read(FILE_NAME).catch(() => null);
    const { paused, tried } = (parseJson(text) ?? {}) as Partial<OldFrameStateFile>;
    return { paused: !!paused, tried: tried && typeof tried === 'object' ? tried : {} };
  }

  function change(changed: (kept: OldFrameStateFile) => OldFrameStateFile): Promise<void> {
    return inOrder(async () => files.write(FILE_NAME, JSON.stringify(changed(await read())))).catch(() => {
      // The import works without its state file.
    });
  }

  return {
    load: () => inOrder(read),
    setPaused: (paused: boolean) => change((kept) => ({ ...kept, paused })),
    noteRefused: (rel: string, why: Refused) =>
      change((kept) => ({ ...kept, tried: { ...kept.tried, [rel]: why } })),
  };
}
