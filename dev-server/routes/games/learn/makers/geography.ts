/*
 * Makes the geography questions, with one maker or a mix of makers for each level. Questions about
 * places all go through `onMap`, which adds wrong places that can be tapped apart from the right
 * one, whether the clue comes from a bank or is built from a name by `byName`. Flags, compass
 * directions and the little town have makers of their own. `geo` picks the maker by the level in
 * the settings.
 */
import { mapSize, tapPoint } from '@/features/games/learn/geo/maps';
import { CONTINENT_OF } from '@/features/games/learn/geo/places';
import type { Direction, QuestionPart } from '@/features/games/learn/records';
import { capitalised } from '@/foundation/words';
import { STATE_NAMES } from '../banks/states';
import {
  HOME_COUNTRY_CLUES,
  HOME_FACTS,
  HOME_SEQUENCES,
  HOME_STATE_CLUES,
  WATER_CLUES,
  WATER_FACTS,
} from '../banks/usa';
import {
  CONTINENT_CLUES,
  CONTINENT_NAMES,
  COUNTRY_NAMES,
  MAP_FACTS,
  OCEAN_CLUES,
  OCEAN_FACTS,
  OCEAN_NAMES,
  type Clue,
} from '../banks/world';
import type { Dice } from '../dice';
import {
  among,
  anyOf,
  choose,
  endingBig,
  fromBank,
  putInOrder,
  text,
  type Maker,
  type Problem,
} from '../problem';

const NAMES = {
  cont: CONTINENT_NAMES,
  ocean: OCEAN_NAMES,
  // "Washington" alone could be either of these two.
  us: { ...STATE_NAMES, WA: 'Washington State', DC: 'the District of Columbia' } as Record<string, string>,
  world: COUNTRY_NAMES,
};
type MapName = keyof typeof NAMES;

const PLACES_SHOWN = 4;
/** Dots are largest on a small phone, and must not cover each other even there. */
const SMALL_PHONE = { width: 360, height: 640 };

/** `step` leads that way in a grid of three by three. */
const DIRECTIONS: { arrow: Direction; name: string; side: string; step: number }[] = [
  { arrow: 'N', name: 'north', side: 'up', step: -3 },
  { arrow: 'E', name: 'east', side: 'to the right', step: 1 },
  { arrow: 'S', name: 'south', side: 'down', step: 3 },
  { arrow: 'W', name: 'west', side: 'to the left', step: -1 },
];

/**
 * Nine places fill the grid of three by three, and they are shuffled for each question.
 */
const TOWN = Object.entries({
  '🏫': 'school',
  '🏥': 'hospital',
  '🏪': 'store',
  '🏰': 'castle',
  '⛲': 'fountain',
  '🎪': 'circus',
  '🚉': 'station',
  '🌳': 'park',
  '⛺': 'camp',
});
/**
 * The centre of the grid, counting from 0. Adding a step gives 1, 5, 7 or 3, so each neighbour
 * lies within the grid.
 */
const MIDDLE = 4;

function farApart(map: MapName, a: string, b: string): boolean {
  // Dots must be more than two dot sizes apart: for a dot of 12, a distance of 24 is still too
  // close. A place without a tap point counts as lying at 0, 0.
  const [[x1 = 0, y1 = 0], [x2 = 0, y2 = 0]] = [tapPoint(map, a) ?? [], tapPoint(map, b) ?? []];
  return Math.hypot(x1 - x2, y1 - y2) > 2 * mapSize(map, SMALL_PHONE).dot;
}

function onMap(dice: Dice, map: MapName, [question, place, why]: Clue): Problem {
  const places = [place];
  // Goes through the map's places in random order and takes each that is clear of all those chosen
  // so far. The right place can't be added twice, since its distance to itself is 0. On a crowded
  // map fewer than four may be left.
  for (const other of dice.mixed(Object.keys(NAMES[map]))) {
    if (places.length < PLACES_SHOWN && places.every((chosen) => farApart(map, chosen, other)))
      places.push(other);
  }
  const shown = dice.mixed(places);
  const choices = shown.map((region) => ({
    label: capitalised(NAMES[map][region] ?? region),
    say: '',
    region,
  }));
  return among([text(question), { k: 'map', map }], choices, shown.indexOf(place), why);
}

const fromClues =
  (map: MapName, clues: Clue[]): Maker =>
  (dice) =>
    onMap(dice, map, dice.one(clues));

const IN_EUROPE_AND_ASIA = ['KZ', 'RU', 'TR'];
const whereIs = (country: string) =>
  IN_EUROPE_AND_ASIA.includes(country)
    ? 'It lies partly in Europe and partly in Asia.'
    : `It is in ${CONTINENT_NAMES[CONTINENT_OF[country] ?? '']}.`;

/**
 * The clues are built once, when the maker is created, and only the drawing is left for each
 * question.
 */
function byName(map: MapName, why: (place: string) => string = () => ''): Maker {
  const clues = Object.entries(NAMES[map]).map(([place, name]): Clue => [`Tap ${name}.`, place, why(place)]);
  return fromClues(map, clues);
}

const flags: Maker = (dice) => {
  // The four countries drawn are all different, so taking the first as the right one leaves three
  // wrong flags.
  const [right = '', ...wrong] = dice.some(4, Object.keys(COUNTRY_NAMES));
  const flagChoice = (flag: string) => ({ label: COUNTRY_NAMES[flag] ?? flag, say: '', flag });
  return choose(
    dice,
    endingBig('Which is the flag of', `${COUNTRY_NAMES[right]}?`),
    flagChoice(right),
    wrong.map(flagChoice),
  );
};

const whichWay: Maker = (dice) => {
  const direction = dice.one(DIRECTIONS);
  const { arrow, name, side } = direction;
  const parts: QuestionPart[] = [
    text('Which way does the arrow point?'),
    { k: 'compass', arrow, letters: dice.one(['all', 'north']) },
  ];
  return among(
    parts,
    DIRECTIONS.map((way) => way.name),
    DIRECTIONS.indexOf(direction),
    `On a map, ${name} is ${side}.`,
  );
};

const aroundTown: Maker = (dice) => {
  const town = dice.mixed(TOWN).map(([label, say]) => ({ label, say }));
  const direction = dice.one(DIRECTIONS);
  const parts: QuestionPart[] = [
    text(`What is just ${direction.name} of the ${town[MIDDLE]?.say}, in the middle?`),
    { k: 'compass', letters: 'all', small: true },
    { k: 'grid', cells: town.map(({ label }) => label) },
  ];
  // The other three neighbours serve as the wrong answers, so a child who mixes up the directions
  // finds that mistake among the choices.
  const neighbour = ({ step }: typeof direction) => town[MIDDLE + step] ?? '';
  const others = DIRECTIONS.filter((way) => way !== direction).map(neighbour);
  return choose(
    dice,
    parts,
    neighbour(direction),
    others,
    `On a map, ${direction.name} is ${direction.side}.`,
  );
};

const continents = anyOf(byName('cont'), fromClues('cont', CONTINENT_CLUES));

const LEVELS: Record<string, Maker> = {
  continents,
  countries: byName('world', whereIs),
  states: byName('us'),
  flags,
  oceans: anyOf(byName('ocean'), fromClues('ocean', OCEAN_CLUES), fromBank(OCEAN_FACTS)),
  mapskills: anyOf(whichWay, aroundTown, fromBank(MAP_FACTS)),
  home: anyOf(
    fromClues('us', HOME_STATE_CLUES),
    fromClues('world', HOME_COUNTRY_CLUES),
    fromBank(HOME_FACTS),
    (dice) => putInOrder(dice, dice.one(HOME_SEQUENCES)),
  ),
  usa: anyOf(fromClues('us', WATER_CLUES), fromBank(WATER_FACTS)),
};

/**
 * A missing or unknown level falls back to the continents.
 */
export const geo: Maker = (dice, settings) => (LEVELS[String(settings.level)] ?? continents)(dice, settings);
