import type { DinnerPlace, PlaceDraft } from './records';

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

export function draftOf(place: DinnerPlace): PlaceDraft {
  const { id, name, cuisine, price, address, phone, url, tags, notes } = place;
  return { id, name, cuisine, price, address, phone, url, tags: tags.join(', '), notes };
}
