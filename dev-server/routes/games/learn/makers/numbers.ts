/*
 * Builds the number questions: counting, comparing, place value, skip counting and fractions. A
 * maker draws its numbers first and derives the picture, the answer and the explanation from them.
 * Wrong answers are either left to chooseNumber or listed here, where they must be plausible yet
 * never equal to the right one. Building a number from blocks is the exception, as it offers no
 * choices and takes the number itself as the answer.
 */
import type { QuestionPart } from '@/features/games/learn/records';
import { plural } from '@/foundation/words';
import { fromTo } from '../dice';
import { among, big, byLevel, choose, chooseNumber, text, type Maker } from '../problem';

const COUNTED = [
  ['🍎', 'apples'],
  ['⭐', 'stars'],
  ['🐠', 'fish'],
  ['🎈', 'balloons'],
  ['🚗', 'cars'],
  ['🍪', 'cookies'],
  ['🌼', 'flowers'],
  ['🐥', 'chicks'],
] as const;

const SIGNS = [
  { label: '<', say: 'less than' },
  { label: '=', say: 'equal to' },
  { label: '>', say: 'greater than' },
];

export const counting: Maker = (dice) => {
  const [emoji, things] = dice.one(COUNTED);
  const n = dice.between(2, 15);
  return chooseNumber(dice, [text(`How many ${things} are there?`), { k: 'count', n, emoji }], n);
};

export const compare: Maker = (dice) => {
  // Two or four numbers from a range that is drawn as well. Two get "bigger" or "smaller", four
  // get "biggest" or "smallest".
  const numbers = dice.some(dice.one([2, 4]), fromTo(1, dice.one([10, 20, 50])));
  const wantsBig = dice.heads();
  const word = (wantsBig ? 'bigg' : 'small') + (numbers.length > 2 ? 'est' : 'er');
  const right = wantsBig ? Math.max(...numbers) : Math.min(...numbers);
  const parts: QuestionPart[] = [
    { k: 'emoji', text: wantsBig ? '🐘' : '🐭' },
    text(`Which number is ${word}?`),
  ];
  const why = `When you count up, you get to ${right} ${wantsBig ? 'last' : 'first'}.`;
  return among(parts, numbers.map(String), numbers.indexOf(right), why);
};

export const gator: Maker = (dice, settings) => {
  const most = byLevel(settings, 10, 50, 100);
  const a = dice.between(1, most);
  // Copies a when the draw gives 1, because two separate draws up to 100 would seldom be equal and
  // "=" would hardly come up.
  const b = dice.between(1, 6) === 1 ? a : dice.between(1, most);
  // The sign of the difference is −1, 0 or 1, and adding 1 turns it into an index into SIGNS. For
  // 3 and 7 that is 0, "<". The order of SIGNS must therefore stay as it is.
  const answer = Math.sign(a - b) + 1;
  const parts: QuestionPart[] = [
    text('Which sign goes in the middle?', `${a} and ${b}. Which sign goes in the middle?`),
    { k: 'gator', a, b, dots: settings.level === 'easy' },
  ];
  const statement = `${a} ${SIGNS[answer]?.label} ${b}`;
  const why =
    a === b
      ? 'Both numbers are the same.'
      : `The alligator opens its mouth toward the bigger number, ${Math.max(a, b)}.`;
  // Replaces the answer label so that it shows the whole statement, such as "3 < 7", and not just
  // the sign.
  return { ...among(parts, SIGNS, answer, why), answerLabel: statement };
};

export const tensones: Maker = (dice, settings) => {
  const [tens, ones] = [dice.between(1, byLevel(settings, 4, 5, 9)), dice.between(0, 9)];
  const number = tens * 10 + ones;
  const why = `${plural(tens, 'ten')} and ${plural(ones, 'one')} make ${number}.`;
  // Easy reads blocks, medium builds the number, and hard tosses for it.
  if (byLevel(settings, false, true, dice.heads())) {
    const parts = [big(`Build ${number}`, `Build the number ${number}.`)];
    return {
      parts,
      choices: [],
      input: { kind: 'blocks' },
      answer: number,
      answerLabel: String(number),
      why,
    };
  }
  // Likely mistakes: swapped digits, or one ten or one unit off. For 12 these are 21, 22, 2, 13
  // and 11. Equal digits, as in 33, swap to the number itself, so it is deleted; at least four
  // remain for the three draws.
  const slips = new Set([ones * 10 + tens, number + 10, number - 10, number + 1, number - 1]);
  slips.delete(number);
  const parts: QuestionPart[] = [text('What number is this?'), { k: 'base10', tens, ones }];
  return choose(dice, parts, String(number), dice.some(3, [...slips]).map(String), why);
};

export const skipcount: Maker = (dice, settings) => {
  const by = settings.by === 'mix' ? dice.one([2, 5, 10]) : Number(settings.by);
  // Tens start at 60 at the latest, so the fifth number does not pass 100.
  const first = dice.between(1, by === 10 ? 6 : 10);
  const numbers = fromTo(first, first + 4).map((n) => n * by);
  // The first number is never hidden, so the count has a visible start.
  const hidden = dice.one(numbers.slice(1));
  const stones = numbers.map((n) => (n === hidden ? null : n));
  const aloud = `Count by ${by}s. ${stones.map((n) => n ?? 'blank').join(', ')}. Which number is missing?`;
  const parts: QuestionPart[] = [
    text(`Count by ${by}s. Which number is missing?`, aloud),
    { k: 'path', stones },
  ];
  return chooseNumber(dice, parts, hidden, { step: by, why: `Count along: ${numbers.join(', ')}.` });
};

/**
 * Wrong fractions use the slice count and its neighbours as the bottom number. A whole pizza is
 * let in only with the real slice count. Halves need it: 2/2, 1/3 and 2/3 are then exactly the
 * three wrong answers.
 */
export const fractions: Maker = (dice) => {
  const n = dice.one([2, 3, 4, 5, 6, 8]);
  const filled = dice.between(1, n - 1);
  const fraction = (top: number, bottom: number) => ({
    label: `${top}/${bottom}`,
    say: `${top} out of ${bottom}`,
  });
  // A fraction of the same worth, as 1/2 is to 2/4, would be right too.
  const wrong = fromTo(Math.max(2, n - 1), n + 1).flatMap((bottom) =>
    fromTo(1, bottom)
      .filter((top) => top * n !== filled * bottom && (top < bottom || bottom === n))
      .map((top) => fraction(top, bottom)),
  );
  const parts: QuestionPart[] = [text('How much of the pizza is yellow?'), { k: 'pie', n, k2: filled }];
  const why = `There are ${n} slices, and ${filled} of them ${filled === 1 ? 'is' : 'are'} yellow.`;
  return choose(dice, parts, fraction(filled, n), dice.some(3, wrong), why);
};
