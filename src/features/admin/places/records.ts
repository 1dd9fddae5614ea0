/** A place that the server's search found. */
export interface HomePlace {
  name: string;
  region?: string | null;
  postcode?: string | null;
  country?: string | null;
  /** Two letters. */
  countryCode?: string | null;
  latitude: number;
  longitude: number;
  timezone: string;
}

/** The household's place as it is saved: `name` is the whole label. */
export type SavedPlace = Pick<HomePlace, 'name' | 'latitude' | 'longitude' | 'timezone' | 'postcode'>;
