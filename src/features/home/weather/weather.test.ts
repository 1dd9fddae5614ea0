import { expect, test } from 'vitest';
import { unbroken } from '@/foundation/words';
import { hourLabel, wxCode } from './codes';
import { dayName, factsOf, uvWords } from './dayWords';
import type { WeatherDay } from './records';

test.each([
  [0, false, '☀️ Clear'],
  [0, true, '🌙 Clear night'],
  [1, true, '🌙 Mostly clear'],
  [2, true, '☁️ Partly cloudy'],
  [80, true, '🌧️ Showers'],
  [95, true, '⛈️ Thunderstorm'],
  [4, false, '🌡️ '],
  [null, true, '🌡️ '],
])('code %s, night %s, is %s', (code, night, look) => {
  expect(wxCode(code, night).join(' ')).toBe(look);
});

test('hours, days and UV in words', () => {
  const times = ['00:00', '12:00', '13:05', '2026-06-01T07:45', '2026-06-01T20:10:30-05:00'];
  expect(times.map(hourLabel)).toEqual(['12am', '12pm', '1:05pm', '7:45am', '8:10pm']);
  const days = ['2026-12-31', '2027-01-01', '2027-01-02', 'soon'];
  expect(days.map((day) => dayName(day, '2026-12-31'))).toEqual(['Today', 'Tomorrow', 'Sat', 'soon']);
  expect([0, 3, 7.9, 10.9, 11].map(uvWords)).toEqual(['Low', 'Moderate', 'High', 'Very high', 'Extreme']);
});

test.each<[Partial<WeatherDay>, (string | undefined)[]]>([
  [{}, []],
  [{ feelsLo: 0 }, ['– / 0°', undefined]],
  [{ rainChance: 0, rain: 0 }, ['0%', 'None expected']],
  [{ rainChance: 60, rain: 0.3 }, ['60%', '0.3" expected']],
  [{ wind: 0, windDir: 'west', gust: 12 }, ['0 mph', `from the west, ${unbroken('gusts 12')}`]],
  [{ uv: 2.9 }, ['3', 'Low']],
])('a day with %j has the facts %j', (known, shown) => {
  const facts = factsOf({ day: '2026-06-01', ...known }, { windUnit: 'mph', rainUnit: 'in' });
  expect(facts.flatMap(({ value, sub }) => [value, sub])).toEqual(shown);
});
