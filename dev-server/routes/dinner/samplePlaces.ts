import type { DinnerPlace, NearbyPlace } from '@/features/dinner/places/records';
import { twoDigits } from '@/foundation/clock/familyTime';

type Row = [name: string, cuisine: string, miles: number, address: string, hours: string];
type Family = Partial<Pick<DinnerPlace, 'price' | 'tags' | 'notes' | 'favorite'>>;

const LUNCH_AND_DINNER = 'Mo-Th 11:00-21:30; Fr-Sa 11:00-22:30; Su 12:00-21:00';
const WITH_A_BREAK = 'Tu-Su 11:30-14:30, 17:00-22:00; Mo off';
const EVENINGS = 'Tu-Sa 17:00-22:00; Su 16:00-21:00; Mo off';
const MORNINGS = 'Mo-Fr 06:30-14:00; Sa-Su 07:00-15:00';
const LATE = 'Su-Th 11:00-23:00; Fr-Sa 11:00-02:00';
const ALL_DAY = 'Mo-Su 10:30-21:00';

// Every place here is invented.
const LIKED: [...Row, Family][] = [
  [
    'Nonna Pia’s',
    'Pizza',
    0.4,
    '118 Linden Ave',
    LUNCH_AND_DINNER,
    {
      price: '$$',
      favorite: true,
      tags: ['takeout', 'kid-friendly'],
      notes: 'Ivy gets a ball of dough to play with. Half-price pies on Tuesdays.',
    },
  ],
  [
    'Taco Cometa',
    'Mexican',
    0.6,
    '42 Harbor St',
    LATE,
    { price: '$', favorite: true, tags: ['quick', 'patio'], notes: 'Ask for the mild salsa for Theo.' },
  ],
  ['Lucky Heron', 'Chinese', 0.8, '905 Central St', LUNCH_AND_DINNER, { tags: ['takeout'] }],
  ['Maple & Main', 'Diner', 0.9, '1 Main St', '24/7', { price: '$', tags: ['breakfast', 'kid-friendly'] }],
  ['Basil Boat', 'Thai', 1.1, '310 Lake St', WITH_A_BREAK, { favorite: true, tags: ['takeout'] }],
  ['Burger Barn', 'Burgers', 1.2, '77 Prairie Rd', ALL_DAY, { price: '$', tags: ['quick', 'kid-friendly'] }],
  [
    'Saffron Door',
    'Indian',
    1.4,
    '560 Grove St',
    WITH_A_BREAK,
    { tags: ['vegetarian'], notes: 'Lunch buffet at the weekend.' },
  ],
  ['Little Koi', 'Japanese', 1.5, '23 Orchard Ln', EVENINGS, { price: '$$$', tags: ['sushi', 'date night'] }],
  [
    'Sunny Skillet',
    'Breakfast',
    1.6,
    '8 Depot Sq',
    MORNINGS,
    { price: '$', favorite: true, tags: ['kid-friendly'] },
  ],
  ['Olive & Oar', 'Greek', 1.8, '402 Harbor St', LUNCH_AND_DINNER, { tags: ['patio'] }],
  ['Pho Lantern', 'Vietnamese', 1.9, '1290 Ridge Ave', ALL_DAY, { price: '$', tags: ['noodles'] }],
  ['Smoke Signal', 'Barbecue', 2.1, '15 Foundry Way', 'We-Su 11:30-20:00; Mo-Tu off', { tags: ['patio'] }],
  ['Two Slices', 'Pizza', 2.2, '731 Church St', LATE, { price: '$', tags: ['quick', 'takeout'] }],
  ['Casa Alondra', 'Mexican', 2.4, '66 Mill St', LUNCH_AND_DINNER, { tags: ['birthdays'] }],
  ['Green Fork', 'Salads', 2.5, '210 College Pl', 'Mo-Fr 10:30-19:00', { tags: ['vegetarian', 'quick'] }],
  ['Seoul Garden Gate', 'Korean', 2.8, '1844 Ridge Ave', EVENINGS, {}],
  [
    'Falafel Moon',
    'Middle Eastern',
    2.9,
    '39 Market St',
    ALL_DAY,
    { price: '$', tags: ['vegetarian', 'takeout'] },
  ],
  [
    'Trattoria Nove',
    'Italian',
    3.1,
    '9 Fountain Ct',
    EVENINGS,
    { price: '$$$', tags: ['date night'], notes: 'Book ahead on Fridays.' },
  ],
  ['The Salty Gull', 'Seafood', 3.4, '2 Pier Rd', LUNCH_AND_DINNER, { price: '$$$', tags: ['patio'] }],
  [
    'Dumpling Cloud',
    'Chinese',
    3.6,
    '480 Elm St',
    WITH_A_BREAK,
    { price: '$', favorite: true, tags: ['noodles'] },
  ],
  [
    'Rye & Pickle',
    'Deli',
    3.9,
    '127 Station Rd',
    'Mo-Sa 08:00-16:00; Su off',
    { price: '$', tags: ['quick'] },
  ],
  ['Ramen Fox', 'Japanese', 4.2, '615 Grove St', LATE, { tags: ['noodles'] }],
  ['Hen House', 'Chicken', 4.5, '3300 County Rd', ALL_DAY, { price: '$', tags: ['takeout', 'kid-friendly'] }],
  ['Blue Teff', 'Ethiopian', 4.8, '88 Willow St', EVENINGS, { tags: ['vegetarian'] }],
  ['Pierogi Porch', 'Polish', 5.6, '540 Canal St', 'Th-Su 12:00-20:00', {}],
  ['Chez Colette', 'French', 6.3, '14 Chapel Row', EVENINGS, { price: '$$$$', tags: ['date night'] }],
  ['Arepa Azul', 'Venezuelan', 7.1, '960 Union Ave', ALL_DAY, { price: '$' }],
  ['Ember & Oak', 'Steak', 8.4, '5 Quarry Rd', EVENINGS, { price: '$$$$', tags: ['birthdays'] }],
];

const RESTAURANTS: Row[] = [
  ['Copper Kettle', 'American', 0.5, '54 Linden Ave', LUNCH_AND_DINNER],
  ['Mango Monsoon', 'Indian', 0.9, '370 Central St', WITH_A_BREAK],
  ['La Barca Roja', 'Spanish', 1.7, '19 Pier Rd', EVENINGS],
  ['Jollof Junction', 'West African', 4.1, '822 Union Ave', ALL_DAY],
  ['Alpenblick', 'German', 7.5, '41 Summit Dr', EVENINGS],
];

const QUICK_BITES: Row[] = [
  ['Wrap Wagon', 'Sandwiches', 0.3, '12 Depot Sq', ALL_DAY],
  ['Bagel Bell', 'Bagels', 1.3, '205 Church St', MORNINGS],
  ['Night Owl Fries', '', 3.3, '1500 Prairie Rd', LATE],
];

function factsOf([name, cuisine, miles, address, hours]: [...Row, Family?], index: number) {
  const phone = `(847) 555-01${twoDigits(index)}`;
  // Map data often has the host name alone.
  const site = `${name.toLowerCase().replace(/[^a-z]/g, '')}.example`;
  return { name, cuisine, miles, address, hours, phone, url: index % 2 ? site : `https://${site}` };
}

export const likedPlaces = (): DinnerPlace[] => [
  ...LIKED.map((row, i) => ({
    id: `place-${i + 1}`,
    ...factsOf(row, i),
    price: '$$',
    tags: [],
    favorite: false,
    ...structuredClone(row[5]),
  })),
  // Typed in by hand, in a hurry.
  { id: 'windmill', name: 'Windmill Inn', notes: 'On the way to Grandma’s.', tags: [], favorite: false },
];

/** What the map has around any town: new places, and a few of those that the demo family knows. */
export const ON_THE_MAP: Omit<NearbyPlace, 'added'>[] = [
  ...[...LIKED.slice(0, 3), ...RESTAURANTS, ...QUICK_BITES].map((row, i) => ({
    osm: `node/${1000 + i}`,
    kind: QUICK_BITES.some((bite) => bite === row) ? 'Fast food' : 'Restaurant',
    ...factsOf(row, 50 + i),
  })),
  { osm: 'node/1099', name: 'The Back Room', kind: 'Restaurant', miles: 2.6 },
].sort((a, b) => a.miles - b.miles);
