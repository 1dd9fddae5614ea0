import { deviceTz, fmtAt } from '@/foundation/clock/familyTime';
import { dotted } from '@/foundation/words';
import { gb } from '../library';
import type { Photo, PhotoLibrary } from '../records';
import { familyOf, FAVOURITES, type Tab } from '../tabs';

export const kindName = ({ kind }: Pick<Photo, 'kind'>) => (kind === 'video' ? 'Video' : 'Photo');
export const nameOf = (photo: Pick<Photo, 'kind' | 'caption'>) => photo.caption || kindName(photo);

export function emptyText(tab: Tab, canAdd: boolean): string {
  if (familyOf(tab) !== null) return 'Nothing shared from them right now.';
  if (tab === FAVOURITES) return 'No favourites yet. Open a photo and tap ☆.';
  return canAdd
    ? 'No photos here yet. Tap + Add to put some in.'
    : 'No photos here yet. Add them from a phone in Hobri → Photos.';
}

export function usageLine(
  { usage, limits }: Pick<PhotoLibrary, 'usage' | 'limits'>,
  canAdd: boolean,
): string {
  const used = `${gb(usage.bytes)} of ${gb(usage.quota)} used`;
  const binned = usage.binBytes ? ` (${gb(usage.binBytes)} in the bin)` : '';
  return dotted(
    `Whole family’s photo space (every album and the bin): ${used}${binned}`,
    canAdd &&
      `photos up to ${limits.photoMB} MB, videos up to ${limits.videoMB} MB and ${limits.videoSecs} seconds`,
  );
}

/** "Added by Maya · Taken Jun 2021 · Jun 5, 2021". */
export function detailsOf({ by, fromName, takenAt, at, kind, secs }: Photo): string {
  return dotted(
    by && `Added by ${by}`,
    fromName && `Shared by ${fromName}`,
    takenAt && `Taken ${fmtAt(takenAt, { month: 'short', year: 'numeric' }, 'en-US', 'UTC')}`,
    fmtAt(at, { month: 'short', day: 'numeric', year: 'numeric' }, 'en-US', deviceTz()),
    kind === 'video' && !!secs && `${Math.round(secs)} seconds`,
  );
}
