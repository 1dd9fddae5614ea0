import { expect, test } from 'vitest';
import { schoolOf } from './routes/calendar/school/state';
import { weatherPrefsOf } from './routes/home/places';
import { weatherReport } from './routes/home/weather';
import { houseOf } from './routes/household/houseJobs';
import { setupOf } from './routes/timers/routines/setup';
import { wearFor } from './routes/timers/routines/wear';
import { createStandIn } from './standIn';

const demoOn = (day: string) => createStandIn({ now: `${day}T18:00:00Z` }).demo;
const minutesOf = (time?: string | null) => Number(time?.slice(0, 2)) * 60 + Number(time?.slice(3));

// The almanac's times for Chicago.
test.each([
  ['2026-06-21', '05:16', '20:29', 7],
  ['2026-12-26', '07:17', '16:26', 1],
])('on %s the sun rises at %s and sets at %s', (day, sunrise, sunset, uv) => {
  const [today] = weatherReport(demoOn(day)).days;
  expect(Math.abs(minutesOf(today?.sunrise) - minutesOf(sunrise))).toBeLessThan(6);
  expect(Math.abs(minutesOf(today?.sunset) - minutesOf(sunset))).toBeLessThan(6);
  expect(Math.abs((today?.uv ?? NaN) - uv)).toBeLessThan(2);
});

test('Race to Breakfast has the kids dress for the weather on the home page, in its degrees', () => {
  const clothes = (day: string, prefs = {}) => {
    const demo = demoOn(day);
    Object.assign(weatherPrefsOf(demo), prefs);
    const wear = wearFor(demo, setupOf(demo).settings.wear);
    expect(wear?.temp).toBe(weatherReport(demo).now?.temp);
    return wear && [wear.unit, ...wear.items.map(({ label }) => label)];
  };
  expect(clothes('2026-07-15')).toEqual(['F', 'No jacket']);
  expect(clothes('2026-12-26')).toEqual(['F', 'Winter coat']);
  expect(clothes('2026-12-26', { tempUnit: 'C' })).toEqual(['C', 'Winter coat']);
  expect(clothes('2026-12-26', { place: null })).toBeUndefined();
});

test('at the year’s end nobody weeds, and no school lunch is served', () => {
  const demo = demoOn('2026-12-26');
  expect(houseOf(demo).jobs.live.filter(({ title }) => title.includes('Weed'))).toEqual([]);
  const served = Object.keys(schoolOf(demo).calendar?.menus.elementary ?? {});
  expect(served.filter((day) => day > '2026-12-22' && day < '2027-01-06')).toEqual([
    '2026-12-23',
    '2027-01-05',
  ]);
});
