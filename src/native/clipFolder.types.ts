interface ClipDownload {
  status: number;
  /** By lower-cased name. */
  headers: Record<string, string>;
}

/** The folder of speech clips, which the platform may empty at any time. Every call can fail. */
export interface ClipFolder {
  readText(file: string): Promise<string>;
  writeText(file: string, text: string): Promise<void>;
  /** Bytes, or null when there is no such file. */
  sizeOf(file: string): Promise<number | null>;
  /** The address for an audio player. */
  addressOf(file: string): Promise<string>;
  /** Only `move` makes a downloaded file last. */
  download(url: string, headers: Record<string, string>, file: string): Promise<ClipDownload>;
  move(from: string, to: string): Promise<void>;
  /** Under its new name a downloaded file lasts no longer than before. */
  rename(from: string, to: string): Promise<void>;
  /** A missing file is no error. */
  remove(file: string): Promise<void>;
  clear(): Promise<void>;
}
