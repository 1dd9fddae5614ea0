import type { CalendarLayer, SentEvent } from '@/features/calendar/records';
import type { CookingBadge } from '@/features/dinner/cooking/records';
import type { ConnectedPerson } from '@/foundation/who';
import type { WeatherHour, WeatherNow } from '../weather/records';

export interface HomeWeather extends Pick<WeatherNow, 'code' | 'night' | 'temp'> {
  hi?: number | null;
  lo?: number | null;
  hours?: Pick<WeatherHour, 'at' | 'code' | 'night' | 'temp'>[] | null;
}

export type HomeEvent = Pick<SentEvent, 'layer' | 'title' | 'allDay' | 'menu' | 'start' | 'end'>;

export interface HomeCalendar {
  layers?: Pick<CalendarLayer, 'id' | 'kind' | 'name'>[] | null;
  events?: HomeEvent[] | null;
}

export interface HomeJobs {
  /** How many are due, which may be more than are listed. */
  due: number;
  jobs?: { title: string; emoji?: string | null }[] | null;
  /** The first one's title and emoji, for when there is no list. */
  first?: string | null;
  emoji?: string | null;
}

export interface HomeCountdown {
  name: string;
  emoji?: string | null;
  days: number;
}

export interface HomeBirthday extends ConnectedPerson {
  days: number;
  /** The age reached. */
  age?: number | null;
  /** Set when a card can be sent for it. */
  shareId?: string | null;
}

/** The answer of GET /v1/home/today. Whatever is missing shows nothing. */
export interface HomeToday {
  tz?: string | null;
  /** How often each tile was opened, by its key. */
  tileUse?: Record<string, number> | null;
  weather?: HomeWeather | null;
  dinner?: { tonight?: string | null; useSoon?: { name: string }[] | null } | null;
  cooking?: CookingBadge[] | null;
  calendar?: HomeCalendar | null;
  house?: HomeJobs | null;
  garden?: { plantNow?: string[] | null } | null;
  countdowns?: HomeCountdown[] | null;
  birthdays?: HomeBirthday[] | null;
}
