/*
 * Holds map clues and quiz facts about the home state, the home country, and the lakes, rivers and
 * coasts of the United States. A clue pairs a prompt with the code of the place to tap and a
 * reason, while a fact has a picture, a question, the right answer, the wrong ones parted by "|",
 * and a reason. Illinois and the United States are written straight into the texts, with no shared
 * constant behind them. Moving the home elsewhere means rewriting the home lists together, and
 * also the water facts that say "us" or "our".
 */
import type { Written } from '../problem';
import type { Clue } from './world';

/** Every family of the stand-in lives where the demo family does. */
export const HOME_STATE_CLUES: Clue[] = [
  ['🏠 Tap our state, Illinois.', 'IL', 'Illinois is in the Midwest, beside Lake Michigan.'],
  ['🧀 Tap Wisconsin, our neighbor to the north.', 'WI', 'Wisconsin is right above Illinois.'],
  ['🏎️ Tap Indiana, our neighbor to the east.', 'IN', 'Indiana is just to the right of Illinois.'],
  ['🌽 Tap Iowa, our neighbor to the west.', 'IA', 'Iowa is across the Mississippi River from Illinois.'],
  ['🐎 Tap Kentucky, our neighbor to the south.', 'KY', 'Kentucky is across the Ohio River from Illinois.'],
];

/**
 * The codes here stand for countries, so this list has to stay apart from the state clues. 'CA'
 * means Canada in this list, but on a map of the states the same two letters would be California.
 */
export const HOME_COUNTRY_CLUES: Clue[] = [
  ['🏠 Tap the country that we live in.', 'US', 'We live in the United States.'],
  ['Tap the country just north of ours.', 'CA', 'Canada is our neighbor to the north.'],
  ['Tap the country just south of ours.', 'MX', 'Mexico is our neighbor to the south.'],
];

/**
 * Seven of these twelve facts hold for Illinois alone, three for the United States, and the two
 * about addresses and neighborhoods hold anywhere. The number of wrong answers isn't fixed:
 * '13|25|100' gives three, so that question has four choices where the others have three. Chicago
 * and Springfield trade places as right and wrong between the biggest city and the capital, so
 * check both facts when editing either.
 */
export const HOME_FACTS: Written[] = [
  [
    '🌎',
    'Which continent do we live on?',
    'North America',
    'Europe|Africa',
    'The United States is in North America.',
  ],
  ['🏠', 'Which state do we live in?', 'Illinois', 'Texas|Florida', 'We live in Illinois.'],
  [
    '🏙️',
    'What is the biggest city in Illinois?',
    'Chicago',
    'Springfield|Peoria',
    'Chicago is called the Windy City.',
  ],
  [
    '🏛️',
    'What is the capital of Illinois?',
    'Springfield',
    'Chicago|Rockford',
    'The state’s laws are made in Springfield.',
  ],
  [
    '⛵',
    'Which Great Lake touches Illinois?',
    'Lake Michigan',
    'Lake Erie|Lake Ontario',
    'Chicago is on its shore.',
  ],
  [
    '🐦',
    'What is the state bird of Illinois?',
    'The cardinal',
    'The flamingo|The pelican',
    'Schoolchildren voted for the bright red cardinal.',
  ],
  [
    '🎩',
    'Illinois is called the Land of whom?',
    'Lincoln',
    'Washington|Franklin',
    'President Abraham Lincoln lived in Illinois.',
  ],
  ['⭐', 'How many states does our country have?', '50', '13|25|100', 'The flag has a star for each one.'],
  [
    '🦅',
    'What is the capital of the United States?',
    'Washington, D.C.',
    'New York|Los Angeles',
    'The president lives there, in the White House.',
  ],
  [
    '✉️',
    'What tells the mail carrier where you live?',
    'My address',
    'My age|My birthday',
    'An address has a number, a street, a town and a state.',
  ],
  [
    '🏘️',
    'What do we call the homes and streets close to ours?',
    'Our neighborhood',
    'Our continent|Our planet',
    'The people who live there are our neighbors.',
  ],
  [
    '🌾',
    'What covered most of Illinois long ago?',
    'Prairie',
    'Desert|Jungle',
    'That is why it is called the Prairie State.',
  ],
];

/**
 * Each prompt names its state, so the child needs to find it on the map, not guess it from the
 * water. The ten codes differ from one another and from the five in HOME_STATE_CLUES, so using
 * both lists together repeats no state.
 */
export const WATER_CLUES: Clue[] = [
  ['Tap Michigan. It touches four Great Lakes.', 'MI', 'Michigan looks like a mitten among the lakes.'],
  [
    'Tap Minnesota, where the Mississippi River begins.',
    'MN',
    'The river starts in a small lake far up north.',
  ],
  [
    'Tap Louisiana, where the Mississippi River ends.',
    'LA',
    'The river reaches the sea just past New Orleans.',
  ],
  ['Tap Utah, home of the Great Salt Lake.', 'UT', 'Utah is in the West.'],
  ['Tap Arizona, where a river carved the Grand Canyon.', 'AZ', 'The Colorado River runs through Arizona.'],
  ['Tap New York, home of Niagara Falls.', 'NY', 'The falls are between New York and Canada.'],
  [
    'Tap Texas. The Rio Grande runs along its edge.',
    'TX',
    'The river is the border between Texas and Mexico.',
  ],
  ['Tap Florida, home of the watery Everglades.', 'FL', 'Florida pokes out into the sea in the southeast.'],
  ['Tap Oregon, home of deep, blue Crater Lake.', 'OR', 'Oregon is on the Pacific coast.'],
  [
    'Tap Alaska, where the Yukon River meets the sea.',
    'AK',
    'Alaska is so far north that maps show it in a corner.',
  ],
];

/**
 * The lakes are listed as Huron, Ontario, Michigan, Erie and Superior because their first letters
 * spell HOMES, the answer to the third fact; another order would break that hint. The border with
 * Canada runs through four lakes because Lake Michigan lies wholly inside the United States. That
 * is a different four from the clue for the state of Michigan, which touches all but Lake Ontario.
 */
export const WATER_FACTS: Written[] = [
  [
    '🌊',
    'How many Great Lakes are there?',
    '5',
    '3|7|10',
    'They are Huron, Ontario, Michigan, Erie and Superior.',
  ],
  [
    '🏆',
    'Which Great Lake is the biggest?',
    'Lake Superior',
    'Lake Erie|Lake Ontario',
    'It could hold the water of all the other four.',
  ],
  [
    '🏠',
    'Which word helps you remember the Great Lakes?',
    'HOMES',
    'WATER|BOATS',
    'Its letters stand for Huron, Ontario, Michigan, Erie and Superior.',
  ],
  [
    '🥤',
    'What kind of water is in the Great Lakes?',
    'Fresh water',
    'Salt water|Hot water',
    'Millions of people drink from them.',
  ],
  [
    '🍁',
    'Which country shares the Great Lakes with us?',
    'Canada',
    'Mexico|France',
    'The border runs through four of the lakes.',
  ],
  [
    '🚢',
    'Which big river runs down the middle of the country?',
    'The Mississippi',
    'The Hudson|The Nile',
    'It flows past ten states.',
  ],
  [
    '🗽',
    'Which river flows past New York City?',
    'The Hudson',
    'The Colorado|The Missouri',
    'The Hudson ends near the Statue of Liberty.',
  ],
  [
    '🏛️',
    'Which river flows past Washington, D.C.?',
    'The Potomac',
    'The Rio Grande|The Columbia',
    'You can see it from the Lincoln Memorial.',
  ],
  [
    '🌅',
    'Which ocean is on our west coast?',
    'The Pacific',
    'The Atlantic|The Indian',
    'California is on the Pacific.',
  ],
  [
    '🦞',
    'Which ocean is on our east coast?',
    'The Atlantic',
    'The Pacific|The Southern',
    'Maine and Florida are on the Atlantic.',
  ],
  [
    '⛰️',
    'What is the place where a river begins called?',
    'Its source',
    'Its mouth|Its bank',
    'A river flows from its source to its mouth.',
  ],
  [
    '🏊',
    'Why is it easy to float in the Great Salt Lake?',
    'It is very salty',
    'It is very cold|It is very deep',
    'Salty water holds you up better.',
  ],
];
