import type { Wear, WearLimits } from '@/features/timers/routines/records';

/** A cool morning before a warm day. */
const SAMPLE = { temp: 54, hi: 72, rain: 20 };

export function wearFor({ none, light, coat, rain }: WearLimits): Wear {
  const { temp, hi } = SAMPLE;
  const rules: [applies: boolean, emoji: string, label: string][] = [
    [temp >= none, '👕', 'No jacket'],
    [temp < none && temp >= light, '🧥', 'Light jacket'],
    [temp < none && temp < light, '🧥', 'Winter coat'],
    [temp < coat, '🧤', 'Hat and gloves'],
    [SAMPLE.rain >= rain, '☔', 'Raincoat'],
  ];
  const items = rules.filter(([applies]) => applies).map(([, emoji, label]) => ({ emoji, label }));
  return { temp, unit: 'F', hi, items, warmerLater: temp < none && hi >= none };
}
