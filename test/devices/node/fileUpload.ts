import type { UploadFile } from '@/native/fileUpload.types';
import type { Network } from '@/native/network.types';
import { network } from './network';

/** The device's files, by address. */
export const localFiles = new Map<string, Uint8Array<ArrayBuffer>>();

export function uploadOver(way: Network): UploadFile {
  return async (url, fileUri, headers) => {
    const body = localFiles.get(fileUri);
    if (!body) throw new Error('The file does not exist.');
    const answer = await way.fetch(url, { method: 'POST', headers, body });
    return { status: answer.status, body: await answer.text() };
  };
}

export const uploadFile = uploadOver(network);
