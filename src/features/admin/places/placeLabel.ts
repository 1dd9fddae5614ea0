import type { HomePlace } from './records';

/** "Evanston, IL 60201" at home; abroad, the country follows. */
export function placeLabel({ name, region, postcode, country, countryCode }: HomePlace): string {
  const area = [region, postcode].filter(Boolean).join(' ');
  return [name, area, countryCode !== 'US' && country].filter(Boolean).join(', ');
}
