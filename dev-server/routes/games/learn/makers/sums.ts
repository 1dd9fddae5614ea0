/*
 * Makes arithmetic questions, from sums and times tables to number lines and missing numbers. A
 * maker picks its numbers with the dice so that the answer comes out whole and not below zero,
 * builds the parts to show and read, and hands both to chooseNumber, which adds wrong answers near
 * the right one. Several makers start from a Fact, which `asked` turns into the question and
 * `stated` into the explanation. Nothing is kept between calls.
 */
import type { QuestionPart } from '@/features/games/learn/records';
import { plural } from '@/foundation/words';
import type { Dice } from '../dice';
import { big, byLevel, chooseNumber, story, text, unspoken, type Maker } from '../problem';

type Op = '+' | '−' | '×' | '÷';

interface Fact {
  a: number;
  op: Op;
  b: number;
  result: number;
}

const SAID: Record<Op, string> = { '+': 'plus', '−': 'minus', '×': 'times', '÷': 'divided by' };
const LARGEST_FACTOR = 12;

/** A sum or a difference whose largest number is at most `most`, and not much less. */
function plusOrMinus(dice: Dice, op: Op, most: number): Fact {
  // With `most` 20 the whole lies in 6 to 20. It is at least 2, so that it can be split into two
  // numbers of 1 or more.
  const whole = dice.between(Math.max(2, Math.floor(most / 3)), most);
  const part = dice.between(1, whole - 1);
  return op === '+'
    ? { a: whole - part, op, b: part, result: whole }
    : { a: whole, op, b: part, result: whole - part };
}

function timesOrDivided(op: Op, table: number, times: number): Fact {
  // Division starts from the product so that it leaves no remainder: table 4 and times 3 give 12 ÷
  // 4 = 3. An op other than ÷ becomes ×, so a table never ends up in a sum or a difference.
  const product = table * times;
  return op === '÷'
    ? { a: product, op, b: table, result: times }
    : { a: times, op: '×', b: table, result: product };
}

/** A product, or a number to divide, of at most `most`. */
function timesOrDividedUpTo(dice: Dice, op: Op, most: number): Fact {
  // Half of `most` leaves room for two times the table. With `most` 20 and table 7, times is 1 or
  // 2, so the product is 14 at most.
  const table = dice.between(2, Math.min(LARGEST_FACTOR, most / 2));
  return timesOrDivided(op, table, dice.between(1, Math.min(LARGEST_FACTOR, Math.floor(most / table))));
}

const eitherOp = (dice: Dice) => dice.one<Op>(['+', '−']);
const asked = ({ a, op, b }: Fact) => big(`${a} ${op} ${b} = ?`, `What is ${a} ${SAID[op]} ${b}?`);
const stated = ({ a, op, b, result }: Fact) => `${a} ${SAID[op]} ${b} is ${result}.`;

export const math: Maker = (dice, settings) => {
  const [most, table] = [Number(settings.level), Number(settings.table)];
  const mixed: Op[] = table ? ['×', '÷'] : ['+', '−', '×', '÷'];
  const op = settings.op === 'mix' ? dice.one(mixed) : (settings.op as Op);

  let fact: Fact;
  // A table takes over from the level, and `most` goes unused. A missing table is NaN here, which
  // counts as none.
  if (table) fact = timesOrDivided(op, table, dice.between(1, LARGEST_FACTOR));
  else if (op === '×' || op === '÷') fact = timesOrDividedUpTo(dice, op, most);
  else fact = plusOrMinus(dice, op, most);
  // Wrong products lie whole steps of the table away: for 3 × 4 = 12 they come from 0, 4, 8, 16,
  // 20 and 24. The test is on fact.op, since timesOrDivided may have changed the op.
  return chooseNumber(dice, [asked(fact)], fact.result, { step: fact.op === '×' ? fact.b : 1 });
};

export const factrace: Maker = (dice, { op, level }) => {
  const fact = plusOrMinus(dice, op === 'mix' ? eitherOp(dice) : (op as Op), Number(level));
  // Reading out four answers would cost a racer time.
  return chooseNumber(dice, [asked(fact)], fact.result, {
    why: stated(fact),
    write: (n) => unspoken(String(n)),
  });
};

export const bonds: Maker = (dice, settings) => {
  const size = byLevel(settings, 5, 10, 20);
  // Stops one short of `size`, so at least one box is empty and the answer is never 0.
  const red = dice.between(0, size - 1);
  const sum = dice.heads() ? `${red} + ? = ${size}` : `? + ${red} = ${size}`;
  const parts: QuestionPart[] = [
    text(`${plural(red, 'red dot')}. How many more make ${size}?`),
    { k: 'frame', size, red },
    big(sum, ''),
  ];
  return chooseNumber(dice, parts, size - red, {
    why: `Count the empty boxes. ${red} + ${size - red} = ${size}.`,
  });
};

/**
 * The verb must take a plain “s” for one animal, and read well before both “over” and “away”.
 */
const VISITORS = [
  ['🦆', 'duck', 'on the pond', 'swim'],
  ['🐸', 'frog', 'on a log', 'hop'],
  ['🐞', 'ladybug', 'on a leaf', 'crawl'],
  ['🐝', 'bee', 'in the garden', 'zoom'],
  ['🐰', 'rabbit', 'in the grass', 'hop'],
  ['🐧', 'penguin', 'on the ice', 'waddle'],
  ['🐴', 'horse', 'in the field', 'trot'],
] as const;

export const addtake: Maker = (dice, settings) => {
  const op = dice.heads() ? '+' : '−';
  const fact = plusOrMinus(dice, op, byLevel(settings, 5, 10, 20));
  const { a, b, result } = fact;
  const [emoji, animal, where, verb] = dice.one(VISITORS);
  const moves = b === 1 ? `${verb}s` : verb;
  const change = op === '+' ? `${b} more ${moves} over` : `${b} ${moves} away`;
  const parts: QuestionPart[] = [
    story(`${plural(a, animal)} ${a === 1 ? 'is' : 'are'} ${where}. ${change}.`),
    { k: 'groups', emoji, a, b, op },
    text(op === '+' ? 'How many are there now?' : 'How many are left?'),
  ];
  return chooseNumber(dice, parts, result, { why: stated(fact) });
};

export const numline: Maker = (dice, settings) => {
  const max = byLevel(settings, 10, 20, 20);
  const at = dice.between(0, max - 1);
  const hops: string[] = [];
  let lands = at;
  for (let left = byLevel(settings, 1, 1, 2); left > 0; left--) {
    // With no room ahead a hop has to go back; otherwise a coin decides, except on easy or on 0.
    // From 18 of 20, a hop of 2 lands on 20, and the next one must go back.
    const back = lands === max || (settings.level !== 'easy' && lands > 0 && dice.heads());
    const length = dice.between(1, Math.min(5, back ? lands : max - lands));
    hops.push(`${back ? 'back' : 'forward'} ${length}`);
    lands += back ? -length : length;
  }
  const trip = hops.join(', then ');
  const parts: QuestionPart[] = [
    text(`The frog is on ${at}. It hops ${trip}.`),
    { k: 'line', max, at },
    text('Where does it land?'),
  ];
  return chooseNumber(dice, parts, lands, { why: `Start on ${at} and count ${trip}. You get to ${lands}.` });
};

export const missing: Maker = (dice, settings) => {
  const pictured = settings.level === 'easy';
  const fact = plusOrMinus(dice, pictured ? '+' : eitherOp(dice), byLevel(settings, 10, 10, 20));
  const { a, op, b, result } = fact;
  // The easy picture already shows `a`, so only `b` may hide there.
  const hidesFirst = !pictured && dice.heads();
  const sum = (hidden: string) => `${hidesFirst ? hidden : a} ${op} ${hidesFirst ? b : hidden} = ${result}`;
  const picture: QuestionPart[] = pictured ? [{ k: 'frame', size: 10, red: a, ring: result }] : [];
  const parts = [text('Which number is hiding?'), ...picture, big(sum('?'), sum('what'))];
  return chooseNumber(dice, parts, hidesFirst ? a : b, { why: stated(fact) });
};

export const doubles: Maker = (dice, settings) => {
  const a = dice.between(settings.level === 'easy' ? 1 : 2, 10);
  const double = `${a} + ${a} = ${2 * a}`;
  if (settings.level === 'easy') {
    const [emoji] = dice.one(VISITORS);
    const parts: QuestionPart[] = [
      { k: 'groups', emoji, a, b: a, op: '+' },
      asked({ a, op: '+', b: a, result: 2 * a }),
    ];
    return chooseNumber(dice, parts, 2 * a, { why: `Double ${a} is ${2 * a}.` });
  }
  // `a` starts at 2 on these levels, so a − 1 is still 1 or more. With 6 the question is 6 + 7 or
  // 6 + 5, and the double 12 leads to 13 or 11.
  const b = dice.heads() ? a + 1 : a - 1;
  const hint = settings.level === 'medium' ? [text(`You know that ${double}.`)] : [];
  const why = `${double}, and one ${b > a ? 'more' : 'less'} is ${a + b}.`;
  return chooseNumber(dice, [...hint, asked({ a, op: '+', b, result: a + b })], a + b, { why });
};
