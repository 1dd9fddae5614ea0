import type { DinnerPlace, PlaceDraft, PlaceFacts } from './records';

export const BLANK_DRAFT: PlaceDraft = {
  name: '',
  cuisine: '',
  price: '',
  address: '',
  phone: '',
  url: '',
  tags: '',
  notes: '',
};

/** What a place is saved with, whether it was typed or found on the map, which often has little more than a name. */
export const textsOf = ({ name, cuisine, address, phone, url }: PlaceFacts) => ({
  name,
  cuisine: cuisine ?? '',
  address: address ?? '',
  phone: phone ?? '',
  url: url ?? '',
});

export function draftOf(place: DinnerPlace): PlaceDraft {
  const { id, price, tags, notes } = place;
  return { id, ...textsOf(place), price: price ?? '', tags: tags.join(', '), notes: notes ?? '' };
}
