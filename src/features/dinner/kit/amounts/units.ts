import { capitalised } from '@/foundation/words';

/** Units of one family convert into each other, and into no others. */
export type UnitFamily = 'vol' | 'mass' | 'metricMass' | 'metricVol';

export interface RecipeUnit {
  /** The short form, written after a converted amount. */
  canon: string;
  /** Count words such as "clove" have no family and no size. */
  fam?: UnitFamily;
  /** How many of the family's smallest unit it holds. */
  size?: number;
  long: [singular: string, plural: string];
  forms: string[];
}

function measure(
  canon: string,
  fam: UnitFamily,
  size: number,
  name: string,
  others: string[] = [],
): RecipeUnit {
  const long: RecipeUnit['long'] = [name, `${name}s`];
  return { canon, fam, size, long, forms: [canon, ...long, ...others] };
}

const TSP = measure('tsp', 'vol', 1, 'teaspoon', ['tsps', 't']);
const TBSP = measure('tbsp', 'vol', 3, 'tablespoon', ['tbsps', 'tbs', 'tbl', 'T']);
const CUP = measure('cup', 'vol', 48, 'cup', ['c']);
const OZ = measure('oz', 'mass', 1, 'ounce');
const LB = measure('lb', 'mass', 16, 'pound', ['lbs']);
const G = measure('g', 'metricMass', 1, 'gram', ['gr']);
const KG = measure('kg', 'metricMass', 1000, 'kilogram', ['kilo', 'kilos']);
const ML = measure('ml', 'metricVol', 1, 'milliliter', ['millilitre', 'millilitres']);
const L = measure('l', 'metricVol', 1000, 'liter', ['litre', 'litres']);

const COUNT_WORDS = {
  clove: 'cloves',
  can: 'cans',
  jar: 'jars',
  package: 'packages',
  packet: 'packets',
  stick: 'sticks',
  pinch: 'pinches',
  dash: 'dashes',
  slice: 'slices',
  piece: 'pieces',
  bunch: 'bunches',
  head: 'heads',
  sprig: 'sprigs',
  bag: 'bags',
  box: 'boxes',
  bottle: 'bottles',
  container: 'containers',
  handful: 'handfuls',
  quart: 'quarts',
  pint: 'pints',
  gallon: 'gallons',
  inch: 'inches',
  stalk: 'stalks',
  leaf: 'leaves',
  fillet: 'fillets',
  drop: 'drops',
  scoop: 'scoops',
};

const COUNT_UNITS = Object.entries(COUNT_WORDS).map((long): RecipeUnit => ({
  canon: long[0],
  long,
  forms: long,
}));

export const RECIPE_UNITS = [TSP, TBSP, CUP, OZ, LB, G, KG, ML, L, ...COUNT_UNITS];

const BY_FORM = new Map(RECIPE_UNITS.flatMap((unit) => unit.forms.map((form) => [form, unit])));

const withoutPoint = (word: string) => word.replace(/\.$/, '');

/** The unit that a written word names. Only "T" and "t" are told apart by their case. */
export function unitInfo(written: string): RecipeUnit | undefined {
  const word = withoutPoint(written);
  return BY_FORM.get(word === 'T' ? word : word.toLowerCase());
}

/** Allows for the rounding of doubles when an amount is compared with a whole number. */
export const SLACK = 1e-9;

export const sizeOf = (unit: RecipeUnit | undefined): number => unit?.size ?? 1;

/** Whether it tells how much there is. A can may hold anything. */
export const isMeasure = (unit: RecipeUnit | undefined): boolean =>
  !!unit && (!!unit.fam || ['stick', 'quart', 'pint', 'gallon'].includes(unit.canon));

const isNearMultiple = (amount: number, parts: number) =>
  Math.abs(amount * parts - Math.round(amount * parts)) < 0.05;

/** The unit of the same family in which the amount reads best: 3 tsp are 1 tbsp. */
export function tidyUnit(amount: number, unit: RecipeUnit): RecipeUnit {
  const inUnit = (other: RecipeUnit) => (amount * sizeOf(unit)) / sizeOf(other);
  const reaches = (least: number, other: RecipeUnit) => inUnit(other) >= least - SLACK;
  const comesIn = (parts: number, other: RecipeUnit) => isNearMultiple(inUnit(other), parts);

  switch (unit.fam) {
    case 'vol':
      if (reaches(1, CUP) || (reaches(0.25, CUP) && (comesIn(4, CUP) || comesIn(3, CUP)))) return CUP;
      return reaches(4, TBSP) || (reaches(1, TBSP) && comesIn(2, TBSP)) ? TBSP : TSP;
    case 'mass':
      return reaches(1, LB) && comesIn(4, LB) ? LB : OZ;
    case 'metricMass':
      return reaches(1, KG) ? KG : G;
    case 'metricVol':
      return reaches(1, L) ? L : ML;
    default:
      return unit;
  }
}

const hasShortForm = (unit: RecipeUnit) => unit.long[0] !== unit.canon;

/** The word to write after a scaled amount, as close to the written one as the unit `to` allows. */
export function unitWord(written: string, from: RecipeUnit, to: RecipeUnit, plural: boolean): string {
  const word = withoutPoint(written);
  const spelledOut = from.long.includes(word.toLowerCase());
  const long = to.long[plural ? 1 : 0];

  if (to !== from) return (spelledOut && hasShortForm(from)) || !hasShortForm(to) ? long : to.canon;
  if (!spelledOut) return written;
  const cased = /^[a-z]/.test(word) ? long : capitalised(long);
  return cased + written.slice(word.length);
}

function pluralOf(noun: string): string {
  if (/[^aeiou]y$/.test(noun)) return `${noun.slice(0, -1)}ies`;
  return /(?:[sxzo]|ch|sh)$/.test(noun) ? `${noun}es` : `${noun}s`;
}

function singularOf(noun: string): string {
  if (noun.endsWith('ies')) return `${noun.slice(0, -3)}y`;
  if (/(?:ch|sh|x|z|o|ss)es$/.test(noun)) return noun.slice(0, -2);
  return /[^s]s$/.test(noun) ? noun.slice(0, -1) : noun;
}

/** What is counted without a unit, as in "2 eggs". The noun is written for one, or for `several`. */
export function nounUnit(noun: string, several: boolean): RecipeUnit {
  const long: RecipeUnit['long'] = several ? [singularOf(noun), noun] : [noun, pluralOf(noun)];
  return { canon: noun, long, forms: long };
}
