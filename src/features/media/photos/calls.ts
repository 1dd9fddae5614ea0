import { api, fileUrl, post, upload } from '@/foundation/server/api';
import { path, query } from '@/foundation/server/path';
import { overNewest } from '@/foundation/ui/edit/newest';
import type { PickedFile } from '@/native/picturePicker.types';
import { filePath, wordsOf } from './library';
import type {
  Photo,
  PhotoLibrary,
  PhotoRef,
  PhotoSize,
  PhotoWords,
  SharedPhotoList,
  SlideshowSettings,
} from './records';

export const loadLibrary = () => api<PhotoLibrary>('/v1/photos');
export const loadSharedPhotos = () => api<SharedPhotoList>('/v1/photos/shared');

/** The address of a photo's file. The server gives it only to a request with `authHeaders`. */
export const src = (p: PhotoRef, size: PhotoSize = 'view') => fileUrl(filePath(p, size));

export const addPhoto = (content: PickedFile['content'], albumId: string | null) =>
  upload(`/v1/photos${query({ albumId })}`, content);
export const markFavourite = (id: string, fav: boolean) => post(path`/v1/photos/${id}/fav`, { fav });

/** Saves what was changed since the photo was as in `before`. */
export async function editPhoto(before: Photo, after: PhotoWords) {
  const { id } = before;
  const read = async () => (await loadLibrary()).photos.filter((photo) => photo.id === id).map(wordsOf)[0];
  return post(path`/v1/photos/${id}/edit`, await overNewest(wordsOf(before), after, read));
}

export const deletePhoto = (id: string) => post(path`/v1/photos/${id}/delete`);
export const restorePhoto = (id: string) => post(path`/v1/photos/${id}/restore`);
export const deletePhotos = (ids: string[]) => post('/v1/photos/delete', { ids });
export const restorePhotos = (ids: string[]) => post('/v1/photos/restore', { ids });
export const emptyBin = () => post('/v1/photos/bin/empty');

export const saveSettings = (settings: SlideshowSettings) => post('/v1/photos/settings', settings);
export const addAlbum = (name: string) => post('/v1/photos/albums', { name });
export const renameAlbum = (id: string, name: string) => post(path`/v1/photos/albums/${id}/rename`, { name });
export const deleteAlbum = (id: string) => post(path`/v1/photos/albums/${id}/delete`);
