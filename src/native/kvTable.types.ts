/** The table's name in a browser, and that of the lock by which one tab has it. */
export const TABLE = 'orvo-offline';

/** Why the table doesn't open in any other tab. */
export class HeldByOtherTab extends Error {}

export interface KvRow {
  k: string;
  /** Epoch ms of the row's last write. */
  at: number;
  /** Length of the value in UTF-16 code units. */
  size: number;
}

/** The device's table of JSON texts. Operations take effect in the order they were asked for. */
export interface KvStore {
  meta(): Promise<KvRow[]>;
  get(k: string): Promise<string | null>;
  /** Settles once the row is on disk. A precious row also outlasts a power cut, and takes longer. */
  put(k: string, v: string, at: number, options?: { precious?: boolean }): Promise<void>;
  del(keys: string[]): Promise<void>;
  clear(): Promise<void>;
}
