import type { Person } from '@/foundation/session/records';

export const GARDEN_LOG_KINDS = {
  watered: '💧 Watered',
  harvest: '🧺 Harvest',
  planted: '🌱 Planted',
  weeded: '🌿 Weeded',
  fed: '🧪 Fed',
  note: '📝 Note',
} as const;

/** The kinds that people log; the server logs a planting by itself. */
export const LOGGED_KINDS = ['harvest', 'watered', 'weeded', 'fed', 'note'] as const;
export const HARVEST_AMOUNTS = ['A few', 'A handful', 'A bowl', 'A basket', 'Lots!'] as const;
export const ADVICE_KINDS = ['frost', 'heat', 'water', 'ok'] as const;

export type LogKind = (typeof LOGGED_KINDS)[number];
export type WindowKind = 'start' | 'plant' | 'sow' | 'fall';
export type CropWindow = [kind: WindowKind, first: string, last: string];

export interface GardenAdvice {
  /** One of `ADVICE_KINDS`, or one that gets no tint. */
  kind: string;
  text: string;
}

export interface GardenWeatherDay {
  day: string;
  hi: number;
  lo: number;
  /** In inches, as all rain is. */
  rain: number;
}

export interface GardenWeather {
  past: GardenWeatherDay[];
  next: GardenWeatherDay[];
  rain7: number;
  rainNext: number;
}

export interface SettingsBody {
  /** "MM-DD". */
  lastFrost: string;
  firstFrost: string;
  beds: string[];
}

export interface GardenSettings extends SettingsBody {
  place?: string | null;
  /** None while the family has set no town. */
  latitude?: number | null;
  longitude?: number | null;
}

export interface GardenCrop {
  key: string;
  emoji: string;
  name: string;
  /** "plant" when it is usually set out as plants; anything else is sown. */
  how: string;
  tip: string;
  /** Inches between plants. */
  spacing: number;
  /** From planting to harvest. */
  days: number;
  windows: CropWindow[];
}

/** Adds a planting, or with `id` changes one. */
export interface PlantBody {
  id?: string;
  /** A crop's key, or the text typed for another plant. */
  crop: string;
  variety: string;
  bed: string;
  planted: string;
  how: 'sow' | 'plant';
  count: number;
  notes: string;
}

export interface GardenPlant extends Required<Omit<PlantBody, 'variety' | 'bed' | 'notes'>> {
  variety?: string | null;
  bed?: string | null;
  notes?: string | null;
  emoji: string;
  name: string;
  status: 'growing' | 'done';
  ready?: string | null;
}

export type PlantStatus = GardenPlant['status'] | 'removed';

export interface GardenLogLine {
  id: string;
  at: string;
  kind: string;
  /** A crop's key, or a plant's name. */
  crop?: string | null;
  amount?: string | null;
  note?: string | null;
  person?: string | null;
}

export interface LogBody {
  kind: LogKind;
  plantId: string | null;
  amount: string;
  note: string;
  personId?: string;
}

export interface GardenPage {
  today: string;
  advice: GardenAdvice[];
  weather?: GardenWeather | null;
  settings: GardenSettings;
  plantNow: string[];
  startNow: string[];
  /** This month's jobs. */
  month: string[];
  /** This year's frost days. */
  lastFrost: string;
  firstFrost: string;
  plants: GardenPlant[];
  crops: GardenCrop[];
  /** Newest first. */
  log: GardenLogLine[];
  people: Pick<Person, 'id' | 'name' | 'color'>[];
}
