import { withEmoji } from '@/foundation/words';
import { pageByKey } from '../colouring/pages';
import type { GalleryItem } from '../records';

/** The drawing's title, or else what it is. */
export function plainName({ title, kind, page }: GalleryItem): string {
  if (title) return title;
  if (kind === 'mind') return 'Mind map';
  return kind === 'color' ? (pageByKey(page)?.name ?? 'Colouring') : 'Drawing';
}

/** On its card, a drawing without a title has an icon too. */
export function cardName(row: GalleryItem): string {
  const icon = row.kind === 'mind' ? '🧠' : pageByKey(row.page)?.icon;
  return row.title || withEmoji({ emoji: icon ?? '', title: plainName(row) });
}
