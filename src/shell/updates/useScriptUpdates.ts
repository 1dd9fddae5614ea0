import { useEffect } from 'react';
import { useStable } from '@/foundation/ui/hooks/useStable';
import { scriptUpdates } from '@/native/scriptUpdates';
import { siteUpdates } from '@/native/serviceWorker';
import type { Place } from '../loops/places';
import { activity } from './activity';
import { watchScripts } from './scriptWatch';

/** Keeps the app's scripts current. In a browser only a kitchen screen needs that: elsewhere the next visit does it. */
export function useScriptUpdates(place: Place): void {
  const updates = scriptUpdates ?? (place.shared ? siteUpdates : null);
  const placeNow = useStable(() => place);
  useEffect(() => (updates ? watchScripts(updates, activity, placeNow) : undefined), [updates, placeNow]);
}
