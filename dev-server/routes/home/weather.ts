/*
 * Makes up a ten-day forecast from fixed samples, fitted to the month's usual high and to the sun
 * at the family's place. sampleDays works in Fahrenheit, inches and miles per hour, and converts
 * through the scale only as it writes the values out. weatherReport then takes the current weather
 * from the first hour of the first day, so that list has to start at the present hour. Without a
 * place there are no days and no current weather.
 */
import type { SavedPlace } from '@/features/admin/places/records';
import type { WeatherDay, WeatherHour, WeatherReport } from '@/features/home/weather/records';
import { twoDigits } from '@/foundation/clock/familyTime';
import { range } from '@/foundation/range';
import { iso, MINUTE } from '../../core/clock';
import type { Household } from '../../core/household';
import { get } from '../../core/route';
import { NIGHT_DROP, USUAL_HIGHS } from '../household/gardenWeather';
import { weatherPrefsOf } from './places';
import { sunOn } from './sun';

/** From today on. `off` is degrees Fahrenheit off the month's usual high. */
const SAMPLE_DAYS = [
  { off: 3, code: 2, chance: 10, inches: 0, mph: 8, from: 'west' },
  { off: 6, code: 1, chance: 20, inches: 0, mph: 6, from: 'south' },
  { off: -2, code: 63, chance: 80, inches: 0.22, mph: 14, from: 'northeast' },
  { off: -16, code: 3, chance: 30, inches: 0, mph: 17, from: 'north' },
  { off: -5, code: 0, chance: 0, inches: 0, mph: 5, from: 'northwest' },
  { off: 1, code: 0, chance: 0, inches: 0, mph: 4, from: 'west' },
  { off: 7, code: 95, chance: 70, inches: 0.6, mph: 19, from: 'southwest' },
  { off: 2, code: 80, chance: 50, inches: 0.1, mph: 11, from: 'west' },
  { off: 0, code: 2, chance: 20, inches: 0, mph: 7, from: 'east' },
  { off: 4, code: 1, chance: 5, inches: 0, mph: 6, from: 'south' },
];

const SNOW = 73;
/**
 * Compared with the month's usual high in Fahrenheit, not with the day's own, so a cold spell in a
 * warm month still brings rain.
 */
const SNOWS_BELOW = 40;
/** Weather codes from this one up mean rain or snow. */
const FIRST_WET_CODE = 51;
const WARMEST_HOUR = 15;
const FETCH_EVERY = 15 * MINUTE;

export const IMPERIAL = {
  units: { windUnit: 'mph', rainUnit: 'in' },
  degrees: Math.round,
  speed: Math.round,
  // toFixed gives text, and Number turns it back while dropping idle zeros, so 0.60 becomes 0.6.
  amount: (inches: number) => Number(inches.toFixed(2)),
};
/**
 * Shares the shape of IMPERIAL, so the two can stand in for each other. The inputs stay imperial:
 * 68 degrees gives 20, 10 mph gives 16 and 0.22 inches gives 5.6 mm.
 */
const METRIC: typeof IMPERIAL = {
  units: { windUnit: 'km/h', rainUnit: 'mm' },
  degrees: (fahrenheit) => Math.round((fahrenheit - 32) / 1.8),
  speed: (mph) => Math.round(mph * 1.609),
  amount: (inches) => Number((inches * 25.4).toFixed(1)),
};

const scaleOf = (household: Household) => (weatherPrefsOf(household).tempUnit === 'C' ? METRIC : IMPERIAL);

function sampleDays(
  household: Household,
  place: SavedPlace,
  { degrees, speed, amount }: typeof IMPERIAL,
): WeatherDay[] {
  const { month, hour: hourNow } = household.local();
  // Months count from 1 and the list from 0, hence the minus one.
  const usual = USUAL_HIGHS[month - 1] ?? 0;

  return SAMPLE_DAYS.map(({ off, code: mildCode, chance, inches, mph, from }, ahead) => {
    const day = household.today(ahead);
    const hi = usual + off;
    // With a usual high of 35, the sample code 63 turns into 73, while a dry 2 stays as it is.
    const code = mildCode >= FIRST_WET_CODE && usual < SNOWS_BELOW ? SNOW : mildCode;
    // So far ahead, little more than the temperatures is known.
    if (ahead === SAMPLE_DAYS.length - 1) {
      return { day, code, hi: degrees(hi), lo: degrees(hi - NIGHT_DROP), rainChance: chance };
    }
    const { sunrise, sunset, uv } = sunOn(household, day, place);
    const hours = range(24).map((hour): WeatherHour => {
      const time = `${twoDigits(hour)}:00`;
      // A smooth wave that is 1 at 15:00, one half at 9:00 and 21:00, and 0 at 3:00. The
      // temperature therefore touches the day's high and low exactly once. Over 24 hours the wave
      // adds up to 12, which is why the hourly rain is divided by 12: before rounding, the hours
      // sum to the day's amount.
      const warmth = (1 + Math.cos(((hour - WARMEST_HOUR) * Math.PI) / 12)) / 2;
      return {
        at: `${day}T${time}`,
        code,
        night: time < sunrise || time > sunset,
        temp: degrees(hi - NIGHT_DROP * (1 - warmth)),
        rainChance: Math.round(chance * warmth),
        rain: amount((inches * warmth) / 12),
      };
    });
    // Offsets are applied in Fahrenheit before converting, so they keep their size in either unit.
    // Clouds dim the UV index by the chance of rain: at 30 percent, 1 - 30 / 150 leaves four
    // fifths of it. Past hours are cut from today alone.
    return {
      day,
      code,
      hi: degrees(hi),
      lo: degrees(hi - NIGHT_DROP),
      feelsHi: degrees(hi - 2),
      feelsLo: degrees(hi - NIGHT_DROP - 3),
      rainChance: chance,
      rain: amount(inches),
      wind: speed(mph),
      windDir: from,
      gust: speed(mph * 1.7),
      uv: Number((uv * (1 - chance / 150)).toFixed(1)),
      sunrise,
      sunset,
      hours: ahead === 0 ? hours.slice(hourNow) : hours,
    };
  });
}

/** The same ten days wherever the family lives, once it has said where that is. */
export function weatherReport(household: Household, scale = scaleOf(household)): WeatherReport {
  // A caller may pass its own scale to get fixed units whatever the family prefers.
  const { place } = weatherPrefsOf(household);
  const days = place ? sampleDays(household, place, scale) : [];
  const hour = days[0]?.hours?.[0];
  // The fetch time is the present rounded down to a quarter of an hour, so 10:22 reports 10:15 and
  // stays put until 10:30.
  return {
    ...scale.units,
    place: place?.name ?? '',
    hasPlace: !!place,
    today: household.today(),
    fetchedAt: iso(household.now() - (household.now() % FETCH_EVERY)),
    now: hour && {
      code: hour.code,
      night: hour.night,
      temp: hour.temp,
      feels: hour.temp - 1,
      wind: days[0]?.wind ?? null,
      humidity: 48,
    },
    days,
  };
}

export const weatherRoutes = [get('/v1/weather', ({ household }) => weatherReport(household))];
