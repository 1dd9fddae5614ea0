import type { LearnSettings } from '@/kits/games/catalogue/records';
import { GOOD_CHOICES } from './banks/choices';
import { FEELINGS } from './banks/feelings';
import { MANNERS } from './banks/manners';
import type { Dice } from './dice';
import { geo } from './makers/geography';
import * as measuring from './makers/measuring';
import * as money from './makers/money';
import * as numbers from './makers/numbers';
import * as puzzles from './makers/puzzles';
import * as reading from './makers/reading';
import { science } from './makers/science';
import * as sums from './makers/sums';
import { fromBank, type Maker, type Problem } from './problem';

/** By the game's key, which is also the name that its maker is exported under. */
const MAKERS: Record<string, Maker> = {
  ...sums,
  ...numbers,
  ...measuring,
  ...money,
  ...puzzles,
  ...reading,
  feelings: fromBank(FEELINGS),
  manners: fromBank(MANNERS),
  choices: fromBank(GOOD_CHOICES),
  geo,
  science,
};

const RACE_LENGTH = 10;
/** Questions for each of one, two and three players. Any more players get `FEWEST`. */
const EACH = [10, 5, 4];
/** A story has three questions, and none is left half asked. */
const EACH_IN_STORIES = [9, 6];
const FEWEST = 3;
/** After so many repeats in a row, a game has no new question left: there are only so many doubles. */
const MOST_REPEATS = 200;

export function roundLength(game: string, players: number): number {
  if (game === 'factrace') return RACE_LENGTH * players;
  return ((game === 'stories' ? EACH_IN_STORIES : EACH)[players - 1] ?? FEWEST) * players;
}

/** The same question with other wrong answers, in another order or about another animal is still the same. */
export function identityOf({ parts, answerLabel }: Problem): string {
  const sum = parts.find((part) => part.k === 'groups');
  return JSON.stringify(sum ? [sum.a, sum.op, sum.b] : [parts, answerLabel]);
}

/**
 * A round's questions. None comes twice, nor any of those in `asked`, until the game has run out of new ones.
 * `asked` then also holds the round's own.
 */
export function deal(
  dice: Dice,
  game: string,
  settings: LearnSettings,
  count: number,
  asked = new Set<string>(),
): Problem[] {
  const make = MAKERS[game];
  if (!make) throw new Error(`No questions for ${game}`);
  const dealt: Problem[] = [];
  let repeats = 0;
  while (dealt.length < count) {
    const made = [make(dice, settings)].flat();
    const identities = made.map(identityOf);
    if (!identities.some((identity) => asked.has(identity))) {
      dealt.push(...made);
      for (const identity of identities) asked.add(identity);
      repeats = 0;
    } else if (++repeats > MOST_REPEATS) {
      // The earlier rounds are forgotten first.
      const kept = asked.size > dealt.length ? dealt : dealt.slice(-1);
      asked.clear();
      for (const problem of kept) asked.add(identityOf(problem));
      repeats = 0;
    }
  }
  return dealt.slice(0, count);
}
