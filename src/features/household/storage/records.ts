/** The place under which the dinner pantry's things show. */
export const KITCHEN = 'Kitchen';

export const CATEGORIES = ['food', 'medicine', 'supplies', 'other'] as const;

export type Category = (typeof CATEGORIES)[number];

/** How near a thing's use-by day is, as the server judges it. */
export type Level = 'expired' | 'urgent' | 'soon' | 'ok' | 'none';

export interface StorageItem {
  id: string;
  name: string;
  category: Category;
  location: string;
  /** The shelf, bin or drawer within the place. */
  spot?: string | null;
  /** At 0 or without one, none is left. */
  qty?: number | null;
  unit?: string | null;
  /** The date on the package. */
  expires?: string | null;
  opened?: string | null;
  /** How long it keeps once opened. */
  shelf_days?: number | null;
  warn_days?: number | null;
  note?: string | null;
  use_by?: string | null;
  days_left?: number | null;
  level: Level;
  /** One of the dinner pantry's things, which are changed there. */
  kitchen?: boolean | null;
}

export interface StoragePlace {
  location: string;
  spots: string[];
}

/** The answer of GET /v1/storage. */
export interface StoragePage {
  items: StorageItem[];
  kitchen: StorageItem[];
  places: StoragePlace[];
  expiring: StorageItem[];
}

/** The body of POST /v1/storage. */
export interface StorageBody {
  id?: string;
  name: string;
  category: Category;
  location: string;
  spot: string;
  qty: number | null;
  unit: string;
  expires: string | null;
  opened: string | null;
  shelfDays: number | null;
  warnDays: number | null;
  note: string;
}
