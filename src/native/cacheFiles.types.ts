/** What a download says that found the disk full. */
export const NO_ROOM = 'There’s no room left on this device.';

/** Big files, such as the app's package, in the cache folder. A name may begin with a folder. Every call can fail. */
export interface CacheFiles {
  /** Saves the answer under `name`, whatever its status. `path` is how other ports find the file. */
  download(
    url: string,
    name: string,
    headers?: Record<string, string>,
  ): Promise<{ status: number; path: string }>;
  /** Everything that lies in the folder itself. */
  names(): Promise<string[]>;
  /** The path of the file, or null when there is none. */
  find(name: string): Promise<string | null>;
  /** In epoch milliseconds, or null when there is no such file. */
  writtenAt(name: string): Promise<number | null>;
  readText(name: string): Promise<string>;
  /** Replaces any file of that name, and returns the new path. */
  rename(name: string, to: string): Promise<string>;
  /** Removes a file or a whole folder. Fine when there is none. */
  remove(name: string): Promise<void>;
}
