import type { UploadFile } from './fileUpload.types';

/** A page's local files are "blob:" and "data:" addresses. */
async function bytesOf(fileUri: string): Promise<Blob> {
  const file = await fetch(fileUri).catch(() => null);
  if (!file?.ok) throw new Error('The file is not readable.');
  return file.blob();
}

export const uploadFile: UploadFile = async (url, fileUri, headers) => {
  const answer = await fetch(url, {
    method: 'POST',
    headers,
    body: await bytesOf(fileUri),
    credentials: 'omit',
  });
  return { status: answer.status, body: await answer.text() };
};
