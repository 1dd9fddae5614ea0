import { useSwr } from '@/foundation/ui/hooks/useLoad';
import { usePoll } from '@/foundation/ui/hooks/usePoll';
import { WEATHER } from './offline';
import type { WeatherReport } from './records';

const REFRESH_MS = 900_000;

/** Unlike most polls, one that fails says so: an old forecast looks just like a fresh one. */
export function useWeather() {
  const weather = useSwr<WeatherReport>(WEATHER);
  usePoll(weather.reload, REFRESH_MS);
  return weather;
}
