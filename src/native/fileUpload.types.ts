/** Posts a local file's bytes. Rejects when the file can't be read or no answer comes. */
export type UploadFile = (
  url: string,
  fileUri: string,
  headers: Record<string, string>,
) => Promise<{ status: number; body: string }>;
