import { folded } from '@/foundation/words';

const SHORTEST = 2;
const MOST_OFFERS = 8;

export const zoneName = (zone: string) => zone.replaceAll('_', ' ');

/** The first zones whose names hold the text; null while it is too short to search for. */
export function findZones(zones: readonly string[], text: string): string[] | null {
  const sought = folded(text.trim()).replace(/\s+/g, '_');
  if (sought.length < SHORTEST) return null;
  return zones.filter((zone) => zone.toLowerCase().includes(sought)).slice(0, MOST_OFFERS);
}
