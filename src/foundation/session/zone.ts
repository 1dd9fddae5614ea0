import type { MeRecord } from './records';

export const DEFAULT_ZONE = 'America/Chicago';

/** The household's time zone. */
export const zoneOf = (me: MeRecord | null | undefined): string => me?.household.tz || DEFAULT_ZONE;
