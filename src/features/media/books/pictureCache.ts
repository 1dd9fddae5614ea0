import { libraryIdOf } from './keys';
import type { BookKey } from './records';

const MOST_PICTURES = 120;

/** Gives a classic's picture as an image address, or null. Each is fetched once, and the oldest is evicted first. */
export function createPictureCache(load: (libraryId: string, name: string) => Promise<string>) {
  const fetches = new Map<string, Promise<string | null>>();

  return async function pictureOf(key: BookKey, name: string): Promise<string | null> {
    const libraryId = libraryIdOf(key);
    if (libraryId === null) return null;
    const place = `${key}/${name}`;
    const known = fetches.get(place);
    if (known) return known;

    const started = load(libraryId, name).catch(() => {
      // Forget the failure, so that the next request tries again.
      fetches.delete(place);
      return null;
    });
    fetches.set(place, started);
    const [oldest = ''] = fetches.keys();
    if (fetches.size > MOST_PICTURES) fetches.delete(oldest);
    return started;
  };
}
