import { File, UploadType } from 'expo-file-system';
import type { UploadFile } from './fileUpload.types';

export const uploadFile: UploadFile = async (url, fileUri, headers) => {
  const file = new File(fileUri);
  if (!file.exists) throw new Error('The file does not exist.');
  return file.upload(url, {
    httpMethod: 'POST',
    uploadType: UploadType.BINARY_CONTENT,
    headers,
    // An iPhone's default session never fails: without a network it waits for one.
    sessionType: 'foreground',
  });
};
