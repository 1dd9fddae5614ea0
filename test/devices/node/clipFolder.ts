import type { ClipFolder } from '@/native/clipFolder.types';

type Fetch = (url: string, init: { headers: Record<string, string> }) => Promise<Response>;

/** A clip folder whose files a test can read and change. A file's address is "file:" and its name. */
export function pretendClipFolder(get: Fetch): ClipFolder & { files: Map<string, string> } {
  const files = new Map<string, string>();

  async function readText(file: string) {
    const text = files.get(file);
    if (text === undefined) throw new Error(`No file ${file}`);
    return text;
  }

  async function move(from: string, to: string) {
    files.set(to, await readText(from));
    files.delete(from);
  }

  return {
    files,
    readText,
    writeText: async (file, text) => void files.set(file, text),
    sizeOf: async (file) => files.get(file)?.length ?? null,
    addressOf: async (file) => `file:${file}`,
    async download(url, headers, file) {
      const answer = await get(url, { headers });
      files.set(file, await answer.text());
      return { status: answer.status, headers: Object.fromEntries(answer.headers) };
    },
    move,
    rename: move,
    remove: async (file) => void files.delete(file),
    clear: async () => files.clear(),
  };
}

export const clipFolder = pretendClipFolder((url, init) => fetch(url, init));
