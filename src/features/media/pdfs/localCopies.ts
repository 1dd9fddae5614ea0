import { parseJson } from '@/foundation/json';
import { t } from '@/foundation/language/t';
import { messageOf, NEEDS_INTERNET, type ErrorBody } from '@/foundation/server/errors';
import { isPlainSegment } from '@/foundation/server/path';
import { NO_ROOM, type CacheFiles } from '@/native/cacheFiles.types';

const FOLDER = 'orvo-pdf';
const FRESH_MS = 600_000;
const NOT_GOT = 'Couldn’t get that PDF.';

interface Ports {
  files: CacheFiles;
  fileUrl: (path: string) => string;
  authHeaders: () => Record<string, string>;
  /** The same, once a token that has expired is renewed. */
  renewedHeaders: () => Promise<Record<string, string>>;
}

/** The household's PDFs as files on this device, each downloaded at most once in ten minutes. */
export function createLocalCopies({ files, fileUrl, authHeaders, renewedHeaders }: Ports) {
  const underWay = new Map<string, Promise<string>>();

  const discard = (name: string) =>
    files.remove(name).catch(() => {
      // The system clears the cache folder eventually.
    });

  async function freshCopy(name: string): Promise<string | null> {
    const writtenAt = await files.writtenAt(name);
    return writtenAt !== null && Date.now() - writtenAt < FRESH_MS ? files.find(name) : null;
  }

  /** The file gets its real name only once it is whole. */
  async function download(id: string, name: string): Promise<string> {
    const partial = `${name}.part`;
    const fetchFile = (headers: Record<string, string>) =>
      files.download(fileUrl(`/v1/pdfs/${id}/file`), partial, headers).catch((failure) => {
        throw new Error(messageOf(failure) === NO_ROOM ? t(NO_ROOM) : NEEDS_INTERNET);
      });
    try {
      let { status } = await fetchFile(authHeaders());
      if (status === 401) ({ status } = await fetchFile(await renewedHeaders()));
      if (status === 200) return await files.rename(partial, name);
      const refusal = parseJson(await files.readText(partial).catch(() => null)) as ErrorBody | null;
      throw new Error(refusal?.error || t(NOT_GOT));
    } finally {
      await discard(partial);
    }
  }

  /** Without an answer, a copy that has grown old is still worth reading. */
  async function newestCopy(id: string, name: string): Promise<string> {
    try {
      return (await freshCopy(name)) ?? (await download(id, name));
    } catch (failure) {
      const last = messageOf(failure) === NEEDS_INTERNET ? await files.find(name) : null;
      if (last) return last;
      throw failure;
    }
  }

  /** The address of the local copy. The id comes from the route and goes into a file name, so it is checked. */
  async function localCopy(id: string): Promise<string> {
    if (!isPlainSegment(id)) throw new Error(t(NOT_GOT));
    const name = `${FOLDER}/${id}.pdf`;
    const copy = underWay.get(id) ?? newestCopy(id, name).finally(() => underWay.delete(id));
    underWay.set(id, copy);
    return copy;
  }

  return { localCopy, forgetCopies: () => discard(FOLDER) };
}
