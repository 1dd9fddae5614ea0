/** Big files, such as the app's package, in the cache folder. Every call can fail. */
export interface CacheFiles {
  /** Saves the answer under `name`, whatever its status. `path` is how other ports find the file. */
  download(url: string, name: string): Promise<{ status: number; path: string }>;
  /** The path of the file, or null when there is none. */
  find(name: string): Promise<string | null>;
  /** Answers the new path. */
  rename(name: string, to: string): Promise<string>;
  /** Fine when there is no such file. */
  remove(name: string): Promise<void>;
}
