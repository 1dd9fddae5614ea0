/** A file on this device. It is sent straight from the disk, since a video would not fit into a phone's memory. */
export interface LocalFile {
  uri: string;
}

/** Posts a local file's bytes. Rejects when the file can't be read or no answer comes. */
export type UploadFile = (
  url: string,
  fileUri: string,
  headers: Record<string, string>,
) => Promise<{ status: number; body: string }>;
