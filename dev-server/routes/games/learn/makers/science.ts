/*
 * Builds science questions from topic banks. The topic and the level select a grade, and a roll of
 * ten then decides whether to order a sequence, sort things into groups, pick the thing that fits,
 * or ask a written fact.
 */
import { animals } from '../banks/science/animals';
import { body } from '../banks/science/body';
import { earth } from '../banks/science/earth';
import { forces } from '../banks/science/forces';
import { living } from '../banks/science/living';
import type { Sorting, Topic } from '../banks/science/topic';
import { weather } from '../banks/science/weather';
import type { Dice } from '../dice';
import {
  big,
  byLevel,
  choose,
  putInOrder,
  sortIntoGroups,
  written,
  type Maker,
  type Problem,
} from '../problem';

const TOPICS: Record<string, Topic> = { living, animals, body, weather, forces, earth };

function sortThings(dice: Dice, { question, groups, why }: Sorting): Problem {
  const drawn = groups.map(([label, , things]): [string, string[]] => [
    label,
    dice.some(2, things.split('|')),
  ]);
  return sortIntoGroups(dice, question, drawn, why);
}

function whichThing(dice: Dice, { groups, why }: Sorting): Problem {
  const group = dice.one(groups);
  const [, which, things] = group;
  // Things from all the other groups; the chosen group is left out by identity, not by its label.
  const strangers = groups.filter((other) => other !== group).flatMap(([, , others]) => others.split('|'));
  return choose(dice, [big(which)], dice.one(things.split('|')), dice.some(3, strangers), why);
}

export const science: Maker = (dice, settings) => {
  // An unknown or missing topic leads to a random one.
  const { easy, medium, hard } = TOPICS[String(settings.topic)] ?? dice.one(Object.values(TOPICS));
  const grade = byLevel(settings, easy, medium, hard);
  // One level down; easy has nothing below it and stays easy.
  const gradeBefore = byLevel(settings, easy, easy, medium);

  const roll = dice.between(1, 10);
  if (roll === 1) return putInOrder(dice, dice.one(grade.sequences));
  if (roll === 2) return sortThings(dice, grade.sorting);
  if (roll <= 4) return whichThing(dice, grade.sorting);
  // Six rolls of ten end here. A 5 revisits facts from the level before, and 6 to 10 use the
  // current one.
  return written(dice, dice.one(roll === 5 ? gradeBefore.facts : grade.facts));
};
