import { expect, test } from 'vitest';
import { placeLabel } from './placeLabel';

const SOMEWHERE = { latitude: 0, longitude: 0, timezone: 'UTC' };

test.each([
  [
    { name: 'Evanston', region: 'IL', postcode: '60201', country: 'USA', countryCode: 'US' },
    'Evanston, IL 60201',
  ],
  [{ name: 'Toronto', region: 'Ontario', country: 'Canada', countryCode: 'CA' }, 'Toronto, Ontario, Canada'],
  [{ name: 'Lisbon', region: '', postcode: '', country: 'Portugal', countryCode: 'PT' }, 'Lisbon, Portugal'],
])('%j is labelled %s', (place, label) => {
  expect(placeLabel({ ...SOMEWHERE, ...place })).toBe(label);
});
