import { shuffle } from '@/foundation/random';
import { sameId } from '@/foundation/sameId';
import type { Photo, SlideshowSettings } from '../records';
import { albumOf, ALL, FAVOURITES, type Tab } from '../tabs';

type Choice = Pick<SlideshowSettings, 'albumId' | 'favsOnly' | 'shuffle'>;

/** The photos of a slideshow, in the order of showing. Videos never enter one. */
export function playlist(photos: Photo[], choice: Choice): Photo[] {
  const chosen = photos.filter(
    ({ kind, albumId, fav }) =>
      kind === 'photo' && (!choice.albumId || sameId(albumId, choice.albumId)) && (fav || !choice.favsOnly),
  );
  return choice.shuffle ? shuffle(chosen) : chosen;
}

function newestFirst(a: Photo, b: Photo): number {
  if (a.at === b.at) return 0;
  return a.at > b.at ? -1 : 1;
}

/** Joins the photos that other families share to our own. */
export function mix(own: Photo[], shared: Photo[], shuffled: boolean): Photo[] {
  if (shared.length === 0) return own;
  const all = [...own, ...shared];
  return shuffled ? shuffle(all) : all.sort(newestFirst);
}

/** A slideshow opened from a tab shows that tab. From "All" it shows what the settings choose. */
export function choiceFor(tab: Tab, settings: SlideshowSettings): Choice {
  if (tab === ALL) return settings;
  return { albumId: albumOf(tab), favsOnly: tab === FAVOURITES, shuffle: settings.shuffle };
}
