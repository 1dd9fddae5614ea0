import { NEEDS_INTERNET } from '@/foundation/server/errors';
import { useLoad } from '@/foundation/ui/hooks/useLoad';
import { NotLoaded } from '@/foundation/ui/NotLoaded';
import type { Picking } from '../question/picking';

/** Fetches the shapes of all states and countries only once a question shows a map. */
export function MapPart({ choices, ...rest }: Picking & { map: string }) {
  const { data: maps, error } = useLoad('maps', () => import('../geo/GeoMap'), { once: true });
  if (!maps) return <NotLoaded error={error && NEEDS_INTERNET} />;
  return <maps.GeoMap choices={choices.map(({ region = '' }) => region)} {...rest} />;
}
