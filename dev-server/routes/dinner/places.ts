import { placeLabel } from '@/features/admin/places/placeLabel';
import {
  NEAR_HOME,
  PRICES,
  type DinnerPlace,
  type FoundPlaceBody,
  type NearbyPage,
  type PlaceDraft,
} from '@/features/dinner/places/records';
import { Bin } from '../../core/bin';
import { needGrownup } from '../../core/guards';
import type { Household } from '../../core/household';
import { newId } from '../../core/ids';
import { find, needNumber, needOneOf, needText, refuse } from '../../core/refuse';
import { get, post, type Call } from '../../core/route';
import { perHousehold } from '../../core/state';
import { townsLike, weatherPrefsOf } from '../home/places';
import { likedPlaces, ON_THE_MAP } from './samplePlaces';

const KINDS_TAKEN = { food: ['Restaurant'], quick: ['Fast food'], all: ['Restaurant', 'Fast food'] };

export const placesOf = perHousehold(
  (household) => new Bin<DinnerPlace>(household.isDemo ? likedPlaces() : []),
);

function searchCentre(household: Household, typed: string | undefined): string {
  if (typed) return placeLabel(townsLike(typed)[0] ?? refuse(404, `We couldn’t find “${typed}” on the map.`));
  return weatherPrefsOf(household).place
    ? NEAR_HOME
    : refuse(400, 'Type a town, or set home in Garden settings.');
}

function nearby(call: Call): NearbyPage {
  needGrownup(call);
  const { household, query } = call;
  const reach = needNumber(Number(query.miles), 1, 10, 'Search within 1 to 10 miles.');
  const kinds = KINDS_TAKEN[needOneOf(query.kinds, ['food', 'quick', 'all'], 'Say which kind of place.')];
  const known = placesOf(household).live.map(({ name }) => name);
  const found = ON_THE_MAP.filter(({ miles, kind }) => miles <= reach && kinds.includes(kind));
  return {
    near: searchCentre(household, query.near),
    places: found.map((place) => ({ ...place, added: known.includes(place.name) })),
  };
}

function savePlace(call: Call): void {
  needGrownup(call);
  const places = placesOf(call.household);
  const { id, hours = '', miles = null, ...body } = call.body<PlaceDraft & FoundPlaceBody>();
  const { cuisine = '', address = '', phone = '', url = '', tags = '', notes = '' } = body;
  const fields = {
    name: needText(body.name, 'Give the place a name.'),
    price: needOneOf(body.price ?? '', PRICES, 'That isn’t a price.'),
    tags: tags.split(',').flatMap((tag) => tag.trim() || []),
    cuisine,
    address,
    phone,
    url,
    notes,
  };
  if (id) Object.assign(find(places.live, id, 'place'), fields);
  else places.add({ id: newId('place'), hours, miles, favorite: false, ...fields });
}

const placeIn = ({ household, params }: Call<'id'>) => find(placesOf(household).live, params.id, 'place');

export const dinnerPlaceRoutes = [
  get('/v1/dinner/places', ({ household }) => ({ places: placesOf(household).live })),
  get('/v1/dinner/nearby', nearby),
  post('/v1/dinner/places', savePlace),

  post('/v1/dinner/places/:id/favorite', (call) => {
    needGrownup(call);
    placeIn(call).favorite = !!call.body<{ on: boolean }>().on;
  }),

  post('/v1/dinner/places/:id/delete', (call) => {
    needGrownup(call);
    placesOf(call.household).remove(placeIn(call));
  }),

  post('/v1/dinner/places/:id/restore', (call) => {
    needGrownup(call);
    const places = placesOf(call.household);
    places.restore(find(places.all, call.params.id, 'place'));
  }),
];
