/*
 * Builds two kinds of coin question: reading the value of a row of coins, and paying a price or
 * giving change. The first is answered by choosing a number, while the second has no choices and
 * takes coins as its input. Both work in whole cents.
 */
import type { QuestionPart } from '@/features/games/learn/records';
import { spokenMath } from '@/features/games/learn/spokenMath';
import { sum } from '@/foundation/sum';
import { fromTo } from '../dice';
import { chooseNumber, text, type Maker } from '../problem';

const ALL_COINS = [1, 5, 10, 25];

const GOODS = [
  ['🍎', 'apple'],
  ['✏️', 'pencil'],
  ['🎈', 'balloon'],
  ['🍪', 'cookie'],
  ['🧸', 'teddy bear'],
  ['⚽', 'ball'],
  ['🪁', 'kite'],
  ['🖍️', 'crayon'],
  ['🧁', 'cupcake'],
  ['🚂', 'toy train'],
] as const;

/** One way to make an amount, with the largest coins first: "10¢ + 5¢ + 1¢". */
function wayToMake(amount: number, coins: number[]): string {
  // Takes the largest coin that fits and recurs on the rest: 16 gives 10, then 5, then 1. The
  // amount must be at least 1 and the coins must include 1; otherwise no coin may fit and the
  // recursion would not end.
  const coin = Math.max(...coins.filter((value) => value <= amount));
  return coin === amount ? `${coin}¢` : `${coin}¢ + ${wayToMake(amount - coin, coins)}`;
}

export const money: Maker = (dice) => {
  const coins = fromTo(1, dice.between(2, 4))
    .map(() => dice.one(ALL_COINS))
    .sort((a, b) => b - a);
  // With at most four coins, the sum divides by 5 only when no 1¢ coin was drawn: 25 + 10 is 35,
  // but 10 + 1 is 11.
  const cents = sum(coins);
  return chooseNumber(dice, [text('How much money is this?'), { k: 'coins', coins }], cents, {
    step: cents % 5 === 0 ? 5 : 1,
    write: (cents) => ({ label: `${cents}¢`, say: spokenMath(`${cents}¢`) }),
    why: `${coins.join(' plus ')} makes ${cents} cents.`,
  });
};

export const store: Maker = (dice, { level }) => {
  const [emoji, name] = dice.one(GOODS);
  const coins = level === 'easy' ? [1, 5] : ALL_COINS;
  const paid = dice.one([25, 50]);
  const givesChange = level === 'hard';
  // Change has to be at least 1¢, so the price stays below what is paid. Without change, paid
  // plays no part.
  const price = level === 'easy' ? dice.between(2, 15) : dice.between(6, givesChange ? paid - 1 : 75);
  const due = givesChange ? paid - price : price;
  const task = givesChange ? `I pay you ${paid}¢. Give me my change.` : 'Pay for it with coins.';
  const parts: QuestionPart[] = [
    { k: 'item', emoji, name, price },
    text(`The ${name} costs ${price}¢. ${task}`),
  ];
  const change = givesChange ? `${paid}¢ − ${price}¢ = ${due}¢. ` : '';
  return {
    parts,
    choices: [],
    input: { kind: 'coins', coins, total: !givesChange },
    answer: due,
    answerLabel: `${due}¢`,
    why: `${change}One way to make it is ${wayToMake(due, coins)}.`,
  };
};
