// Degrees, speeds and amounts come in the household's units and are shown as they come.

export interface WeatherNow {
  /** A WMO weather code. */
  code?: number | null;
  night: boolean;
  temp: number;
  feels?: number | null;
  wind?: number | null;
  humidity?: number | null;
}

export interface WeatherHour {
  /** "YYYY-MM-DDTHH:MM", local. */
  at: string;
  code?: number | null;
  night: boolean;
  temp: number;
  rainChance?: number | null;
  rain?: number | null;
}

export interface WeatherDay {
  day: string;
  code?: number | null;
  hi?: number | null;
  lo?: number | null;
  feelsHi?: number | null;
  feelsLo?: number | null;
  rainChance?: number | null;
  rain?: number | null;
  wind?: number | null;
  windDir?: string | null;
  gust?: number | null;
  uv?: number | null;
  /** "HH:MM" or a longer ISO text. */
  sunrise?: string | null;
  sunset?: string | null;
  /** Today's begin at the present hour. */
  hours?: WeatherHour[] | null;
}

export interface WeatherUnits {
  windUnit: string;
  /** "mm"; anything else means inches. */
  rainUnit: string;
}

/** The answer of GET /v1/weather. */
export interface WeatherReport extends WeatherUnits {
  place: string;
  hasPlace: boolean;
  today: string;
  fetchedAt?: number | string | null;
  now?: WeatherNow | null;
  /** Today first. */
  days: WeatherDay[];
}
