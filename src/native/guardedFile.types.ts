interface FileSource {
  uri: string;
  headers?: Record<string, string>;
}

/**
 * A source from which an image or a player can load a file that needs headers; null until there is one. `onFail`
 * reports failures that happen before the image or player gets the file.
 */
export type UseGuardedFile = (
  uri: string,
  headers: Record<string, string>,
  onFail?: () => void,
) => FileSource | null;

/** Shows a picture that needs headers in a new tab. Null outside a browser. Call it straight from a press. */
export type OpenGuardedPicture =
  ((uri: string, headers: () => Promise<Record<string, string>>, title: string) => Promise<void>) | null;
