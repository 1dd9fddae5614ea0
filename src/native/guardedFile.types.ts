export interface FileSource {
  uri: string;
  headers?: Record<string, string>;
}

/** A source from which an image or a player can load a file that needs headers; null until there is one. */
export type UseGuardedFile = (uri: string, headers: Record<string, string>) => FileSource | null;
