import { SharedObject } from 'expo-modules-core';
import { answerTo } from './fetch';

interface Saved {
  bytes: Buffer<ArrayBuffer>;
  writtenAt: number;
}

const CACHE = 'file:///cache/';
const DOCUMENTS = 'file:///files/';

/** The device's files, by address. A test can add to them. */
export const files = new Map<string, Saved>();
const folders = new Set([CACHE, DOCUMENTS]);

/** A test can fill it up. */
export const disk = { full: false };

/** What the person picks next, or nothing when they cancel. A bare photo frame has no app to pick documents with. */
export const picks = {
  document: null as string | null,
  lacksDocuments: false,
  pictures: [] as { uri: string; fileName: string; fileSize: number }[],
};

export function save(uri: string, bytes: Uint8Array | string): void {
  if (!folders.has(uri.slice(0, uri.lastIndexOf('/') + 1))) throw new Error(`No such directory: ${uri}`);
  if (disk.full) throw new Error('write failed: ENOSPC (No space left on device)');
  files.set(uri, { bytes: Buffer.from(bytes), writtenAt: Date.now() });
}

function read(uri: string): Buffer<ArrayBuffer> {
  const file = files.get(uri);
  if (!file) throw new Error(`No such file: ${uri}`);
  return file.bytes;
}

interface Download {
  headers?: Record<string, string>;
}

async function download(url: string, uri: string, { headers = {} }: Download) {
  const answer = await answerTo(url, {
    method: 'GET',
    headers: Object.entries(headers),
    body: null,
  });
  save(uri, answer.body);
  return { uri, status: answer.status, headers: Object.fromEntries(answer.headers) };
}

/** Kotlin's half of `expo-file-system/legacy`. */
export const ExponentFileSystem = {
  cacheDirectory: CACHE,
  documentDirectory: DOCUMENTS,

  async getInfoAsync(uri: string) {
    const file = files.get(uri);
    if (!file) return { exists: folders.has(uri), isDirectory: folders.has(uri) };
    const { bytes, writtenAt } = file;
    return { exists: true, isDirectory: false, uri, size: bytes.length, modificationTime: writtenAt / 1000 };
  },
  readDirectoryAsync: async (folder: string) =>
    [...files.keys()].filter((uri) => uri.startsWith(folder)).map((uri) => uri.slice(folder.length)),
  readAsStringAsync: async (uri: string) => read(uri).toString(),
  writeAsStringAsync: async (
    uri: string,
    text: string,
    { encoding = 'utf8' }: { encoding?: BufferEncoding },
  ) => save(uri, Buffer.from(text, encoding)),
  makeDirectoryAsync: async (uri: string) => void folders.add(uri.replace(/\/*$/, '/')),
  async moveAsync({ from, to }: { from: string; to: string }) {
    save(to, read(from));
    files.delete(from);
  },
  async deleteAsync(path: string, { idempotent }: { idempotent?: boolean }) {
    const gone = [...files.keys()].filter((uri) => uri === path || uri.startsWith(`${path}/`));
    if (gone.length === 0 && !idempotent) throw new Error(`No such file: ${path}`);
    for (const uri of gone) files.delete(uri);
  },
  getContentUriAsync: async (uri: string) => uri.replace('file://', 'content://app'),

  /** An answer that breaks off is swallowed on Android, and the promise never settles. */
  downloadAsync: (url: string, uri: string, options: Download) =>
    download(url, uri, options).catch(() => new Promise(() => {})),
  downloadResumableStartAsync: (url: string, uri: string, _id: string, options: Download) =>
    download(url, uri, options),
  async networkTaskCancelAsync() {},
};

class FileSystemFile extends SharedObject {
  constructor(readonly uri: string) {
    super();
  }
  validatePath() {}
  get exists() {
    return files.has(this.uri);
  }
  get size() {
    return files.get(this.uri)?.bytes.length ?? null;
  }
  async text() {
    return read(this.uri).toString();
  }
  write(text: string) {
    save(this.uri, text);
  }
  delete() {
    if (!files.delete(this.uri)) throw new Error(`uri '${this.uri}' does not exist`);
  }
}

class FileSystemDirectory extends SharedObject {
  constructor(readonly uri: string) {
    super();
  }
  validatePath() {}
}

class FileSystemUploadTask extends SharedObject {
  async start(
    url: string,
    { uri }: FileSystemFile,
    { httpMethod, headers }: { httpMethod: string; headers: Record<string, string> },
  ) {
    const sent = { method: httpMethod, headers: Object.entries(headers), body: read(uri) };
    const { status, body } = await answerTo(url, sent);
    return { status, body: body.toString(), headers: {} };
  }
}

/** Kotlin's half of `expo-file-system`. */
export const FileSystem = {
  cacheDirectory: CACHE,
  documentDirectory: DOCUMENTS,
  FileSystemFile,
  FileSystemDirectory,
  FileSystemUploadTask,
  async pickFileAsync() {
    if (picks.lacksDocuments) throw new Error('No Activity found to handle Intent');
    if (!picks.document) throw new Error('The file picker was cancelled by the user');
    return new FileSystemFile(picks.document);
  },
};

const picked = async () =>
  picks.pictures.length > 0 ? { canceled: false, assets: picks.pictures } : { canceled: true, assets: null };

export const pickers = { launchCameraAsync: picked, launchImageLibraryAsync: picked };

/** An activity's answer is the whole intent as Android writes it into a log, without the end of its address. */
export const ExpoIntentLauncher = {
  startActivity: async () => ({
    resultCode: -1,
    data: 'Intent { dat=content://com.android.externalstorage.documents/... flg=0x43 }',
  }),
  openApplication() {},
};

export const ExpoSharing = {
  async shareAsync(uri: string, _options: { mimeType?: string }) {
    if (!uri.startsWith('file://')) throw new Error('Only local file URLs are supported');
    read(uri);
  },
};
