import { t } from '@/foundation/language/t';
import type { MeRecord } from '@/foundation/session/records';
import type { HomeToday } from '../today/records';
import { TILES, type TileKey, type TileRow } from './tileTable';

export const TILES_PER_PAGE = 12;

export interface HomeTile extends TileRow {
  /** It has no route yet, and can't be opened. */
  soon: boolean;
}

export function showsTile(key: TileKey, me: MeRecord, wide: boolean): boolean {
  const shown = !me.hidden?.includes(key);
  switch (key) {
    case 'timers':
      return true;
    case 'cards':
    case 'ideas':
      return shown;
    case 'broadcast':
      return shown && me.role === 'grownup';
    // A wide screen has its Admin button in the corner.
    case 'family':
    case 'admin':
      return me.role === 'grownup' && !wide;
    default:
      return shown && !!me.features[key] && (key !== 'assistant' || !!me.askOrvo);
  }
}

/** The tiles that this person sees, in the table's order. */
export function tilesFor(me: MeRecord, wide: boolean): HomeTile[] {
  return TILES.filter(({ key }) => showsTile(key, me, wide)).map((row) => ({
    ...row,
    label: t(row.label),
    sub: t(row.route ? row.sub : 'Coming soon'),
    soon: !row.route,
  }));
}

/** The most used first, but the calendar never leaves the first page. */
function byUse(tiles: readonly HomeTile[], tileUse: HomeToday['tileUse']): HomeTile[] {
  const uses = (tile: HomeTile) => tileUse?.[tile.key] ?? 0;
  const ordered = [...tiles].sort((a, b) => Number(a.soon) - Number(b.soon) || uses(b) - uses(a));
  const calendar = ordered.findIndex(({ key }) => key === 'calendar');
  if (calendar >= TILES_PER_PAGE) ordered.splice(TILES_PER_PAGE - 1, 0, ...ordered.splice(calendar, 1));
  return ordered;
}

/** The tiles as the home screen shows them today. */
export function tilesToday(me: MeRecord, wide: boolean, today: HomeToday): HomeTile[] {
  const tonight = today.dinner?.tonight;
  return byUse(tilesFor(me, wide), today.tileUse).map((tile) =>
    tile.key === 'dinner' && tonight && !tile.soon ? { ...tile, sub: `${t('Tonight:')} ${tonight}` } : tile,
  );
}
