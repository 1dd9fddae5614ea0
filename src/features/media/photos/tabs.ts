import { sameId } from '@/foundation/sameId';
import { sharedPhotos } from './library';
import type { Photo, PhotoAlbum, PhotoLibrary, SharedPhotoList } from './records';

/** `ALL`, `FAVOURITES`, an album's id, or a connected family's `familyTab`. */
export type Tab = string;

export const ALL: Tab = '';
export const FAVOURITES: Tab = 'fav';
const FAMILY_MARK = 'f:';

/** Text, whatever the album's id is: the tab is a parameter of the slideshow's address. */
export const albumTab = ({ id }: PhotoAlbum): Tab => String(id);
export const familyTab = (familyId: string): Tab => FAMILY_MARK + familyId;

export function familyOf(tab: Tab): string | null {
  return tab.startsWith(FAMILY_MARK) ? tab.slice(FAMILY_MARK.length) : null;
}

export function albumOf(tab: Tab): string | null {
  return tab === ALL || tab === FAVOURITES || familyOf(tab) !== null ? null : tab;
}

/** What a tab shows, in the server's order. The photo with the id `kept` is there also when it belongs on another. */
export function photosOn(
  tab: Tab,
  { photos }: PhotoLibrary,
  shared: SharedPhotoList | undefined,
  kept?: string,
): Photo[] {
  const family = familyOf(tab);
  if (family !== null) return shared ? sharedPhotos(shared, (id) => sameId(id, family)) : [];
  if (tab === ALL) return photos;
  const isOn = (photo: Photo) => (tab === FAVOURITES ? photo.fav : sameId(photo.albumId, tab));
  return photos.filter((photo) => photo.id === kept || isOn(photo));
}
