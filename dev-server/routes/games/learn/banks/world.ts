/*
 * Supplies the names, clues and facts for questions about the world and its maps. The name tables
 * are keyed by place, and a clue points to its answer by such a key, which the geography maker
 * turns into a spot on a map with other places as wrong choices. Facts carry their own wrong
 * answers instead and need no map. A key in a clue therefore has to exist both in the matching
 * name table and on the map it is asked on.
 */
import type { Sequence, Written } from '../problem';

/** A question that is answered on a map: what is asked, the place's key, and why. */
export type Clue = [question: string, place: string, why: string];

/**
 * The case of a key matters: `sa` is South America here, while `SA` is Saudi Arabia among the
 * countries.
 */
export const CONTINENT_NAMES: Record<string, string> = {
  na: 'North America',
  sa: 'South America',
  eu: 'Europe',
  as: 'Asia',
  af: 'Africa',
  oc: 'Oceania',
  an: 'Antarctica',
};

/**
 * The small "the" suits the middle of a sentence, as in "Tap the Pacific Ocean." The geography
 * maker capitalises the name when it becomes a choice's label.
 */
export const OCEAN_NAMES: Record<string, string> = {
  pacific: 'the Pacific Ocean',
  atlantic: 'the Atlantic Ocean',
  indian: 'the Indian Ocean',
  arctic: 'the Arctic Ocean',
  southern: 'the Southern Ocean',
};

/** The countries that are asked about: those whose flag the app can draw. */
export const COUNTRY_NAMES: Record<string, string> = {
  AR: 'Argentina',
  AU: 'Australia',
  BR: 'Brazil',
  CA: 'Canada',
  CD: 'the Democratic Republic of the Congo',
  CL: 'Chile',
  CN: 'China',
  CO: 'Colombia',
  DE: 'Germany',
  DZ: 'Algeria',
  EG: 'Egypt',
  ES: 'Spain',
  ET: 'Ethiopia',
  FI: 'Finland',
  FR: 'France',
  GB: 'the United Kingdom',
  GR: 'Greece',
  ID: 'Indonesia',
  IE: 'Ireland',
  IN: 'India',
  IR: 'Iran',
  IT: 'Italy',
  JP: 'Japan',
  KE: 'Kenya',
  KR: 'South Korea',
  KZ: 'Kazakhstan',
  MA: 'Morocco',
  MN: 'Mongolia',
  MX: 'Mexico',
  NG: 'Nigeria',
  NO: 'Norway',
  NZ: 'New Zealand',
  PE: 'Peru',
  PK: 'Pakistan',
  PL: 'Poland',
  PT: 'Portugal',
  RU: 'Russia',
  SA: 'Saudi Arabia',
  SE: 'Sweden',
  TH: 'Thailand',
  TR: 'Turkey',
  UA: 'Ukraine',
  US: 'the United States',
  VE: 'Venezuela',
  ZA: 'South Africa',
};

/**
 * The wrong choices are drawn from the other continents, so a clue must be true of its own
 * continent and of no other. Two clues may share a place: each continent has two here, which makes
 * fourteen.
 */
export const CONTINENT_CLUES: Clue[] = [
  ['🦘 Where do kangaroos live?', 'oc', 'Kangaroos live in Australia, which is in Oceania.'],
  ['🐨 Where do koalas live?', 'oc', 'Koalas live in the gum trees of Australia, in Oceania.'],
  ['🦒 Where do giraffes live?', 'af', 'Giraffes roam the grasslands of Africa.'],
  ['🏜️ Where is the Sahara desert?', 'af', 'The Sahara covers most of northern Africa.'],
  ['🐼 Where do giant pandas live?', 'as', 'Pandas live in the bamboo forests of China, in Asia.'],
  ['🌏 Which continent is the biggest?', 'as', 'Asia has the most land and the most people.'],
  ['🥶 Which continent is the coldest?', 'an', 'Antarctica is covered in thick ice.'],
  ['🐧 Where is the South Pole?', 'an', 'The South Pole is in the middle of Antarctica.'],
  ['🦜 Where is the Amazon rainforest?', 'sa', 'The Amazon is in South America.'],
  ['🦙 Where do llamas come from?', 'sa', 'Llamas come from the Andes mountains of South America.'],
  ['🥐 Where is the Eiffel Tower?', 'eu', 'It stands in Paris, France, which is in Europe.'],
  ['🍕 Where is Italy?', 'eu', 'Italy is the boot in the south of Europe.'],
  ['🗽 Where is the Statue of Liberty?', 'na', 'It stands in New York, in North America.'],
  ['🍁 Where is Canada?', 'na', 'Canada is in the north of North America.'],
];

/**
 * With five oceans and up to four places shown, nearly every other ocean can turn up as a wrong
 * choice, so a clue has to rule out all of them. The emoji in front is optional.
 */
export const OCEAN_CLUES: Clue[] = [
  ['Which ocean is the biggest?', 'pacific', 'The Pacific is bigger than all the land put together.'],
  ['🌺 Which ocean is Hawaii in?', 'pacific', 'Hawaii lies in the middle of the Pacific.'],
  [
    'Which ocean lies between America and Europe?',
    'atlantic',
    'Planes from New York to London cross the Atlantic.',
  ],
  [
    '🗽 Which ocean is next to New York?',
    'atlantic',
    'The east coast of the United States is on the Atlantic.',
  ],
  [
    'Which ocean lies between Africa and Australia?',
    'indian',
    'The Indian Ocean is named for India, to its north.',
  ],
  ['❄️ Which ocean is at the North Pole?', 'arctic', 'The Arctic Ocean is at the very top of the map.'],
  ['Which ocean is the smallest?', 'arctic', 'The Arctic is the smallest and the shallowest.'],
  [
    '🐧 Which ocean goes all around Antarctica?',
    'southern',
    'The Southern Ocean is at the bottom of the map.',
  ],
];

/**
 * Each row holds a picture, the question, the right answer, the wrong answers parted by "|", and
 * the reason. The oceans level has five questions by name, eight clues and these seven facts,
 * twenty in all. That is exactly what the test of two rounds of ten without a repeat uses up, so
 * removing a row breaks it. The same level is also tested for right answers that stand out by
 * their length, so wrong answers should be of similar length.
 */
export const OCEAN_FACTS: Written[] = [
  [
    '🌊',
    'How many oceans are there?',
    '5',
    '2|7|10',
    'They are the Pacific, Atlantic, Indian, Arctic and Southern.',
  ],
  [
    '🐋',
    'What is the biggest animal in the ocean?',
    'The blue whale',
    'The great white shark|The octopus',
    'It is the biggest animal that we know of.',
  ],
  ['🧂', 'What makes ocean water bad to drink?', 'Salt', 'Bubbles|Waves', 'Salty water makes you thirstier.'],
  [
    '🐠',
    'What do tiny sea animals build in warm, shallow water?',
    'Coral reefs',
    'Icebergs|Sand castles',
    'Reefs are home to thousands of kinds of fish.',
  ],
  [
    '🏖️',
    'The ocean creeps up the beach and back each day. What is that called?',
    'The tide',
    'The breeze|The coast',
    'The moon’s pull makes the tides.',
  ],
  [
    '🧊',
    'What is a huge chunk of floating ice called?',
    'An iceberg',
    'An island|A reef',
    'Most of an iceberg hides under the water.',
  ],
  [
    '🔦',
    'What is it like at the bottom of the deep ocean?',
    'Dark and cold',
    'Sunny and warm|Dry and windy',
    'Sunlight can’t reach that far down.',
  ],
];

/**
 * Two wrong answers each, so three choices are offered. The right answer to one question serves as
 * a wrong one elsewhere, as "The compass rose" and "The scale" do, so a wrong answer need only be
 * false for its own question. Choices may start with an emoji, as in "💧 Water".
 */
export const MAP_FACTS: Written[] = [
  [
    '🗺️',
    'What does blue show on most maps?',
    '💧 Water',
    '🌲 Forests|🛣️ Roads',
    'Oceans, lakes and rivers are blue.',
  ],
  [
    '🌍',
    'What is a round model of the Earth called?',
    'A globe',
    'A compass|A chart',
    'A globe has the same shape as the Earth.',
  ],
  [
    '🔑',
    'What tells you what a map’s symbols mean?',
    'The map key',
    'The title|The border',
    'The key is also called the legend.',
  ],
  [
    '🧭',
    'What shows the directions on a map?',
    'The compass rose',
    'The map key|The scale',
    'It points to north, south, east and west.',
  ],
  [
    '🦅',
    'A map shows a place as it looks from where?',
    'From above',
    'From below|From inside',
    'It is what a bird would see.',
  ],
  ['⬆️', 'What is the opposite of north?', 'South', 'East|West', 'North is up on a map, and south is down.'],
  ['➡️', 'What is the opposite of east?', 'West', 'North|South', 'East is right on a map, and west is left.'],
  [
    '🌐',
    'What is the line around the middle of the Earth?',
    'The equator',
    'The North Pole|The horizon',
    'It is halfway between the two poles.',
  ],
  [
    '⭐',
    'What does a star on a map often show?',
    'A capital city',
    'A mountain|A beach',
    'A capital is where the government meets.',
  ],
  [
    '📏',
    'What tells you how far apart places on a map are?',
    'The scale',
    'The compass rose|The colors',
    'The scale shows how many miles an inch stands for.',
  ],
];

/**
 * The middle text lists the items in their right order, parted by "|", so that order is itself the
 * answer. Four items can be arranged in 24 ways, and just one of them is right.
 */
export const PLACES_BY_SIZE: Sequence = [
  'Put them in order, from the smallest to the biggest.',
  '🏠 Home|🏙️ City|🗺️ Country|🌍 World',
  'A home is in a city, a city in a country, and a country in the world.',
];
