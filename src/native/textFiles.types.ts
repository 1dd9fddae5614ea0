/** Small text files in the app's document folder. Every call can fail. */
export interface TextFiles {
  /** Null when there is no such file. */
  read(name: string): Promise<string | null>;
  write(name: string, text: string): Promise<void>;
}
