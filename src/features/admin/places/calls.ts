import { api, post } from '@/foundation/server/api';
import { query } from '@/foundation/server/path';
import { placeLabel } from './placeLabel';
import type { HomePlace, SavedPlace } from './records';

const placesAt = async (path: string, q: string) =>
  (await api<{ places?: HomePlace[] }>(path + query({ q }))).places ?? [];

export const searchPlaces = (text: string) => placesAt('/v1/prefs/places', text);
export const suggestPlaces = (text: string) => placesAt('/v1/prefs/suggest', text);

function toSave(place: HomePlace): SavedPlace {
  const { latitude, longitude, timezone, postcode } = place;
  return { name: placeLabel(place), latitude, longitude, timezone, postcode };
}

/** Null clears the household's place. */
export const savePlace = (place: HomePlace | null) =>
  post('/v1/prefs/place', { place: place && toSave(place) });
