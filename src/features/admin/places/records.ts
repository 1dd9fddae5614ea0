/** A place that the server's search found. */
export interface HomePlace {
  name: string;
  region?: string;
  postcode?: string;
  country?: string;
  /** Two letters. */
  countryCode?: string;
  latitude: number;
  longitude: number;
  timezone: string;
}

/** The household's place as it is saved: `name` is the whole label. */
export type SavedPlace = Pick<HomePlace, 'name' | 'latitude' | 'longitude' | 'timezone' | 'postcode'>;
