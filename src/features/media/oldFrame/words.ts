import { dotted, plural } from '@/foundation/words';
import type { OldFrameImport } from './records';

export const photosAndVideos = (count: number) => plural(count, 'photo or video', 'photos and videos');

const toAlbum = (album: string | null) => (album ? ` to “${album}”` : '');

/** Files refused in earlier runs count as handled, so the sum may pass what this run planned. */
export function progressOf({ sent, dup, videos, failed, todo, album }: OldFrameImport) {
  const handled = Math.min(sent + dup + videos + failed, todo);
  return {
    percent: Math.round((100 * handled) / todo),
    line: `${handled} of ${todo} · ${sent} added${toAlbum(album)}`,
  };
}

export function resultLine({ sent, dup, album }: OldFrameImport): string {
  return sent + dup > 0 ? `${photosAndVideos(sent)} added${toAlbum(album)}.` : 'Nothing new to bring in.';
}

export function skippedList({ already, videos, tooBig, failed }: OldFrameImport): string {
  return dotted(
    already > 0 && `${already} already in Hobri`,
    videos > 0 && `${plural(videos, 'video')} too long to keep`,
    tooBig > 0 && `${tooBig} too big`,
    failed > 0 && `${failed} couldn’t be read`,
  );
}
