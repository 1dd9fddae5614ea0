/*
 * Makes up a stretch of weather from the month's usual high and a fixed row of offsets, then turns
 * it into garden advice. sampleWeather splits the days into past and next and sums their rain;
 * adviceFor reads that result together with whether the garden was watered lately.
 */
import type { GardenAdvice, GardenWeather, GardenWeatherDay } from '@/features/household/garden/records';
import { sumOf } from '@/foundation/sum';
import type { Household } from '../../core/household';

export const USUAL_HIGHS = [32, 36, 47, 59, 70, 81, 86, 83, 76, 63, 49, 37];
export const NIGHT_DROP = 19;
/** From three days ago on: degrees off the month's usual high, and inches of rain. */
const SAMPLE_DAYS = [
  [-4.2, 0.31],
  [-1.4, 0.04],
  [2.6, 0],
  [3.1, 0],
  [5.8, 0.005],
  [-2.5, 0.22],
  [-16.3, 0],
  [-5.1, 0],
] as const;
const PAST_DAYS = 3;

const FROST_BELOW = 36;
const HEAT_FROM = 90;
const INCHES_A_WEEK = 1;

const rainOf = (days: GardenWeatherDay[]) => Number(sumOf(days, ({ rain }) => rain).toFixed(2));

export function sampleWeather(household: Household): GardenWeather {
  const usual = USUAL_HIGHS[household.local().month - 1] ?? 0;
  const days = SAMPLE_DAYS.map(([off, rain], i) => {
    // Row 3 is today. In July tomorrow's high is 86 + 5.8 = 91.8, enough for the heat advice; in
    // May the low three days ahead is 70 - 16.3 - 19 = 34.7, which counts as frost.
    return { day: household.today(i - PAST_DAYS), hi: usual + off, lo: usual + off - NIGHT_DROP, rain };
  });
  const [past, next] = [days.slice(0, PAST_DAYS), days.slice(PAST_DAYS)];
  return { past, next, rain7: rainOf(past), rainNext: rainOf(next) };
}

export function adviceFor({ next, rain7, rainNext }: GardenWeather, wateredLately: boolean): GardenAdvice[] {
  const advice: GardenAdvice[] = [];
  if (next.some(({ lo }) => lo < FROST_BELOW))
    advice.push({ kind: 'frost', text: '❄️ A frosty night is coming. Cover anything tender.' });
  if (next.some(({ hi }) => hi >= HEAT_FROM))
    advice.push({ kind: 'heat', text: '🥵 Hot days are ahead. Water early and shade the lettuce.' });
  // Exactly one of these two is given, after any warnings. The sample rain stays under an inch, so
  // with it the recent watering decides.
  advice.push(
    wateredLately || rain7 + rainNext >= INCHES_A_WEEK
      ? { kind: 'ok', text: '👍 The garden has had enough water for now.' }
      : { kind: 'water', text: '💧 It has been a dry week. Give the beds a good soak.' },
  );
  return advice;
}
