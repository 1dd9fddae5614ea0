interface PlaceFacts {
  name: string;
  cuisine: string;
  address: string;
  phone: string;
  url: string;
  /** In the notation that `openNow` reads; may be empty. */
  hours: string;
}

export const PRICES = ['', '$', '$$', '$$$', '$$$$'] as const;

export interface DinnerPlace extends PlaceFacts {
  id: string;
  price: string;
  tags: string[];
  notes: string;
  /** From home. */
  miles: number | null;
  favorite: boolean;
}

export interface NearbyPlace extends PlaceFacts {
  /** The map object's id. */
  osm: string | number;
  kind: string;
  /** From where the search was made. */
  miles: number;
  /** It is among the family's places already. */
  added: boolean;
}

export const NEAR_HOME = 'home';

export interface NearbyPage {
  /** `NEAR_HOME`, or the server's name for the town. */
  near: string;
  places: NearbyPlace[];
}

export const NEARBY_KINDS = [
  ['food', 'Restaurants'],
  ['quick', 'Quick bites'],
  ['all', 'Everything'],
] as const;

export type NearbyKind = (typeof NEARBY_KINDS)[number][0];

export interface PlaceDraft extends Omit<PlaceFacts, 'hours'> {
  id?: string;
  price: string;
  /** Separated by commas. */
  tags: string;
  notes: string;
}

export type FoundPlaceBody = PlaceFacts & { miles?: number };

/** Which sheet a screen shows about a place. */
export type PlaceView = { kind: 'detail'; place: DinnerPlace } | { kind: 'form'; place?: DinnerPlace };
