import { dayRule } from '@/foundation/offline/dayRule';
import type { WeatherReport } from './records';

export const WEATHER = '/v1/weather';

export const WEATHER_DAY = dayRule<WeatherReport>(WEATHER, ({ days }, { ymd, hm }) => ({
  now: null,
  days: days
    .filter(({ day }) => day >= ymd)
    .map((day) => ({
      ...day,
      hours: day.hours?.filter(({ at }) => at.slice(0, 13) >= `${ymd}T${hm.slice(0, 2)}`),
    })),
}));
