/*
 * Lets a grown-up search a built-in list of towns and choose the one whose weather the family
 * sees. The search routes return matches from townsLike, and the post route checks the chosen
 * place and writes it into weatherPrefsOf. That shared record is also what the weather report and
 * the setup steps read, so a change shows there on their next call.
 */
import { placeLabel } from '@/features/admin/places/placeLabel';
import type { HomePlace, SavedPlace } from '@/features/admin/places/records';
import { needGrownup } from '../../core/guards';
import { needNumber, needText } from '../../core/refuse';
import { get, post, type Call } from '../../core/route';
import { perHousehold } from '../../core/state';

/**
 * The values are matched by position, and latitude and longitude are both numbers, so swapping
 * them would pass the type check unnoticed.
 */
type Row = [
  name: string,
  region: string,
  postcode: string,
  latitude: number,
  longitude: number,
  zone: string,
];

/**
 * Takes the country first and the town second, so one call, as for us, can serve many rows.
 */
const inCountry =
  (country: string, countryCode: string) =>
  ([name, region, postcode, latitude, longitude, timezone]: Row): HomePlace => ({
    name,
    region,
    postcode,
    country,
    countryCode,
    latitude,
    longitude,
    timezone,
  });

const us = inCountry('United States', 'US');
const EVANSTON = us(['Evanston', 'IL', '60201', 42.05, -87.69, 'America/Chicago']);

const PLACES = [
  EVANSTON,
  us(['Springfield', 'IL', '62701', 39.8, -89.64, 'America/Chicago']),
  us(['Springfield', 'MA', '01103', 42.1, -72.59, 'America/New_York']),
  us(['12 Maple Street, Springfield', 'OR', '97477', 44.05, -123.02, 'America/Los_Angeles']),
  us(['Austin', 'TX', '78701', 30.27, -97.74, 'America/Chicago']),
  us(['Denver', 'CO', '80202', 39.74, -104.99, 'America/Denver']),
  us(['Portland', 'ME', '04101', 43.66, -70.26, 'America/New_York']),
  us(['Portland', 'OR', '97201', 45.52, -122.68, 'America/Los_Angeles']),
  inCountry('Canada', 'CA')(['Toronto', 'Ontario', '', 43.65, -79.38, 'America/Toronto']),
  inCountry('Portugal', 'PT')(['Lisbon', '', '', 38.72, -9.14, 'Europe/Lisbon']),
];

/**
 * A null place means the family has not chosen one yet; the weather report then comes without any
 * days.
 */
interface WeatherPrefs {
  place: SavedPlace | null;
  tempUnit: 'F' | 'C';
}

/** Whose weather the family sees, and in which degrees. */
export const weatherPrefsOf = perHousehold((household): WeatherPrefs => ({
  place: household.isDemo ? { ...EVANSTON, name: placeLabel(EVANSTON) } : null,
  tempUnit: 'F',
}));

export function townsLike(typed: string): HomePlace[] {
  // All typed words have to occur somewhere in the label, in any order and also as parts of words.
  // A trailing comma leaves an empty word, which occurs in every label and so narrows nothing.
  const words = typed.toLowerCase().split(/[\s,]+/);
  return PLACES.filter((place) => words.every((word) => placeLabel(place).toLowerCase().includes(word)));
}

function findPlaces(call: Call) {
  needGrownup(call);
  return { places: townsLike(needText(call.query.q, 'Type a town or a ZIP code.')) };
}

/**
 * Copies just these five fields, so nothing else in the body reaches the stored preferences. One
 * message covers the checked fields, since the values are meant to come from a picked search
 * result.
 */
function needPlace({ name, latitude, longitude, timezone, postcode }: Partial<SavedPlace>): SavedPlace {
  const error = 'Pick a place from the list.';
  return {
    name: needText(name, error),
    latitude: needNumber(latitude, -90, 90, error),
    longitude: needNumber(longitude, -180, 180, error),
    timezone: needText(timezone, error),
    postcode,
  };
}

export const placeRoutes = [
  get('/v1/prefs/places', findPlaces),
  get('/v1/prefs/suggest', findPlaces),

  post('/v1/prefs/place', (call) => {
    needGrownup(call);
    const { place } = call.body<WeatherPrefs>();
    // An explicit null clears the place. A missing one becomes an empty object, so that needPlace
    // turns it down with its message instead of failing on undefined.
    weatherPrefsOf(call.household).place = place === null ? null : needPlace(place ?? {});
  }),
];
