import { evict } from '@/foundation/offline/cachePolicy';
import type { ClipFolder } from '@/native/clipFolder.types';
import type { VoiceId, VoiceSettings } from './records';

export const CLIP_CAP = 50 * 1024 * 1024;
const INDEX_FILE = 'index.json';
const SAVE_DELAY_MS = 500;
const TEMPORARY_FILES = 4;

interface ClipEntry {
  /** Last use. */
  at: number;
  size: number;
  ext: 'mp3' | 'wav';
}

export interface ClipIndex {
  clips: Record<string, ClipEntry>;
  /** The last voice settings heard, so that speech finds its voices offline. */
  settings: { household: string; s: VoiceSettings } | null;
  /** The family day of the last completed phrase prefetch. */
  prefetched: string | null;
}

interface FetchedClip {
  uri: string;
  kept: boolean;
}

export type ClipCache = ReturnType<typeof createClipCache>;

export function clipsToDrop(clips: ClipIndex['clips'], cap = CLIP_CAP): string[] {
  return evict(new Map(Object.entries(clips)), cap);
}

function indexFrom(saved: Partial<ClipIndex> = {}): ClipIndex {
  return { clips: saved.clips ?? {}, settings: saved.settings ?? null, prefetched: saved.prefetched ?? null };
}

/** Speech clips kept on the device. A clip can always be fetched again, so no call here throws. */
export function createClipCache(folder: ClipFolder, cap = CLIP_CAP) {
  let loaded: Promise<ClipIndex> | undefined;
  let saveTimer: ReturnType<typeof setTimeout> | undefined;
  let downloads = 0;
  const temporariesInUse = new Set<string>();

  /** The one index, shared by every caller and changed in place. */
  function index(): Promise<ClipIndex> {
    return (loaded ??= folder
      .readText(INDEX_FILE)
      .then((text) => indexFrom(JSON.parse(text)))
      .catch(() => indexFrom()));
  }

  function saveIndex() {
    clearTimeout(saveTimer);
    saveTimer = setTimeout(() => {
      index()
        .then((whole) => folder.writeText(INDEX_FILE, JSON.stringify(whole)))
        .catch(() => {}); // The next save writes everything again.
    }, SAVE_DELAY_MS);
  }

  /** The clip's file, if it is kept. Asking counts as a use. */
  async function findClip(name: string): Promise<string | null> {
    const { clips } = await index();
    const entry = clips[name];
    if (!entry) return null;
    const file = `${name}.${entry.ext}`;
    try {
      const exists = (await folder.sizeOf(file)) !== null;
      if (exists) entry.at = Date.now();
      else delete clips[name];
      saveIndex();
      return exists ? file : null;
    } catch {
      return null;
    }
  }

  async function getClip(name: string): Promise<string | null> {
    const file = await findClip(name);
    return file && folder.addressOf(file).catch(() => null);
  }

  /** Picks a temporary file name. Names rotate, so an unkept clip has time to play, and names in use are skipped. */
  function takeTemporary(): string {
    let n = downloads++ % TEMPORARY_FILES;
    while (temporariesInUse.has(`tmp-${n}`)) n++;
    temporariesInUse.add(`tmp-${n}`);
    return `tmp-${n}`;
  }

  async function keep(temporary: string, name: string, ext: ClipEntry['ext'], { clips }: ClipIndex) {
    const file = `${name}.${ext}`;
    await folder.move(temporary, file);
    clips[name] = { at: Date.now(), size: (await folder.sizeOf(file)) ?? 0, ext };
    for (const old of clipsToDrop(clips, cap)) {
      // A file that can't be removed goes when the folder is cleared.
      folder.remove(`${old}.${clips[old]?.ext}`).catch(() => {});
      delete clips[old];
    }
    saveIndex();
    return folder.addressOf(file);
  }

  /** Downloads a clip, and keeps it unless the server spoke it in another voice than `voice`. */
  async function fetchClip(
    url: string,
    headers: Record<string, string>,
    name: string,
    voice: VoiceId,
  ): Promise<FetchedClip | null> {
    const temporary = takeTemporary();
    const indexAtStart = index();
    try {
      const answer = await folder.download(url, headers, temporary);
      // If the cache was cleared meanwhile, the clip belongs to a household that has signed out.
      if (answer.status !== 200 || index() !== indexAtStart) return null;
      if (answer.headers['x-voice'] !== voice) return { uri: await folder.addressOf(temporary), kept: false };
      const ext = answer.headers['content-type']?.includes('mpeg') ? 'mp3' : 'wav';
      return { uri: await keep(temporary, name, ext, await indexAtStart), kept: true };
    } catch {
      return null;
    } finally {
      temporariesInUse.delete(temporary);
    }
  }

  async function clearClips() {
    loaded = Promise.resolve(indexFrom());
    await folder.clear().catch(() => {}); // Files left behind are never played, since the index is gone.
  }

  return {
    index,
    saveIndex,
    findClip,
    getClip,
    fetchClip,
    clearClips,
    releaseAddress: folder.releaseAddress,
  };
}
