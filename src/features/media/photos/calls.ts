import { api, fileUrl } from '@/foundation/server/api';
import { filePath } from './library';
import type { PhotoLibrary, PhotoRef, PhotoSize, SharedPhotoList } from './records';

export const loadLibrary = () => api<PhotoLibrary>('/v1/photos');
export const loadSharedPhotos = () => api<SharedPhotoList>('/v1/photos/shared');

/** The address of a photo's file. The server gives it only to a request with `authHeaders`. */
export const src = (p: PhotoRef, size: PhotoSize = 'view') => fileUrl(filePath(p, size));
