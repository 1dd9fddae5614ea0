import type { Photo } from '../records';

/** The photo that the viewer shows, and where it was in the list when that was last drawn. */
export interface Viewed {
  id: string;
  i: number;
}

/** Follows the photo while others come and go. Once it has left the list, the next one takes its place. */
export function viewedNow(list: Pick<Photo, 'id'>[], { id, i }: Viewed): Viewed | null {
  const found = list.findIndex((photo) => photo.id === id);
  const place = found < 0 ? i : found;
  const photo = list[place];
  return photo ? { id: photo.id, i: place } : null;
}
