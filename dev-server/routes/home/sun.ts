import { clamp } from '@/foundation/clamp';
import type { Household } from '../../core/household';

const RADIANS = Math.PI / 180;
const TILT = 23.44 * RADIANS;
/** The day of the year on which the sun crosses the equator in March. */
const EQUINOX = 81;
/** The sun's rim shows while its middle is this far below the horizon. */
const HORIZON = -0.83 * RADIANS;
/** Under a clear sky with the sun straight overhead. */
const TOP_UV = 10.5;

/** Sunrise and sunset on the family's clocks, good to a few minutes, and the UV index at noon under a clear sky. */
export function sunOn(household: Household, day: string, place: { latitude: number; longitude: number }) {
  const noon = household.local(household.at(day, '12:00'));
  const season = (2 * Math.PI * (noon.ordinal - EQUINOX)) / 365;
  const declination = Math.asin(Math.sin(TILT) * Math.sin(season));
  const latitude = place.latitude * RADIANS;

  const minutesEarly = 9.87 * Math.sin(2 * season) - 7.53 * Math.cos(season) - 1.5 * Math.sin(season);
  const highest = noon.plus({ minutes: noon.offset - 4 * place.longitude - minutesEarly });
  const cosine =
    (Math.sin(HORIZON) - Math.sin(latitude) * Math.sin(declination)) /
    (Math.cos(latitude) * Math.cos(declination));
  // Near the poles the sun may not rise or not set.
  const hours = (12 / Math.PI) * Math.acos(clamp(cosine, -1, 1));

  return {
    sunrise: highest.minus({ hours }).toFormat('HH:mm'),
    sunset: highest.plus({ hours }).toFormat('HH:mm'),
    uv: TOP_UV * Math.max(0, Math.cos(latitude - declination)) ** 2.4,
  };
}
