import { sharedPhotos } from './library';
import type { Photo, PhotoLibrary, SharedPhotoList } from './records';

/** `ALL`, `FAVOURITES`, an album's id, or a connected family's `familyTab`. */
export type Tab = string;

export const ALL: Tab = '';
export const FAVOURITES: Tab = 'fav';
const FAMILY_MARK = 'f:';

export const familyTab = (familyId: string): Tab => FAMILY_MARK + familyId;

export function familyOf(tab: Tab): string | null {
  return tab.startsWith(FAMILY_MARK) ? tab.slice(FAMILY_MARK.length) : null;
}

export function albumOf(tab: Tab): string | null {
  return tab === ALL || tab === FAVOURITES || familyOf(tab) !== null ? null : tab;
}

/** What a tab shows, in the server's order. */
export function photosOn(tab: Tab, { photos }: PhotoLibrary, shared: SharedPhotoList | undefined): Photo[] {
  const family = familyOf(tab);
  if (family !== null) return shared ? sharedPhotos(shared, (id) => id === family) : [];
  if (tab === ALL) return photos;
  return photos.filter((photo) => (tab === FAVOURITES ? photo.fav : photo.albumId === tab));
}
