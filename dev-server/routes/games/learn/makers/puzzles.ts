/*
 * Builds bead patterns, shape questions and a mixed set of brain teasers. The picture puzzles work
 * with indexes into a shuffled row of four beads, so one rule yields many different looks. The
 * answer is computed from the same rule that fills the picture. Much of the care goes into keeping
 * a second choice from being right as well, as with shapes that fit the same clue. The brain
 * teasers are combined at the end into a single maker, together with the riddles from the bank.
 */
import type { QuestionChoice, QuestionPart } from '@/features/games/learn/records';
import { wordsOf } from '@/features/games/learn/inputs/labels';
import { ODD_ONE_OUT, RIDDLES } from '../banks/brain';
import { fromTo, type Dice } from '../dice';
import { anyOf, big, choose, chooseNumber, emoji, fromBank, story, text, type Maker } from '../problem';

/** Pictures that look unlike each other, with what the voice calls them. */
const BEADS: Record<string, string>[] = [
  { '🔴': 'red', '🔵': 'blue', '🟡': 'yellow', '🟢': 'green' },
  { '🍎': 'apple', '🍌': 'banana', '🍇': 'grapes', '🍉': 'melon' },
  { '🐶': 'dog', '🐸': 'frog', '🐷': 'pig', '🐼': 'panda' },
  { '⭐': 'star', '🌙': 'moon', '☁️': 'cloud', '🌈': 'rainbow' },
];

/** The part that repeats, as indexes into the beads. */
const UNITS = [
  [0, 1],
  [0, 0, 1],
  [0, 1, 1],
  [0, 1, 2],
];

const SHAPES = ['circle', 'square', 'triangle', 'rectangle', 'star', 'heart', 'oval', 'diamond', 'hexagon'];
const SHAPE_COLORS = ['#E4572E', '#3A7CA5', '#3E9B5F', '#F2B134', '#9B4F96', '#D946EF'];

/** A clue, the shape, and the shapes that must not stand beside it because they fit too. */
const SHAPE_CLUES: [clue: string, shape: string, alsoFit?: string[]][] = [
  ['has 3 sides', 'triangle'],
  ['has 3 corners', 'triangle'],
  ['has 6 sides', 'hexagon'],
  ['has 5 points', 'star'],
  ['is round like a wheel', 'circle', ['oval']],
  ['looks like an egg', 'oval'],
  ['has 4 sides that are all the same', 'square', ['diamond']],
  ['has 2 long sides and 2 short sides', 'rectangle'],
  ['looks like a kite', 'diamond'],
  ['means love', 'heart'],
];

/** A square is also a rectangle, and a square and a diamond look alike. */
const ALSO_CALLED: Record<string, string[]> = {
  rectangle: ['square'],
  diamond: ['square'],
  square: ['diamond'],
  oval: ['circle'],
};

const KIDS = ['Mia', 'Leo', 'Ava', 'Sam', 'Zoe', 'Ben'];
const COMPARISONS = [
  ['taller', 'tallest', 'shortest'],
  ['older', 'oldest', 'youngest'],
  ['faster', 'fastest', 'slowest'],
] as const;

/**
 * Mixing the four entries decides which picture stands for index 0, 1 and so on; label and spoken
 * word stay paired.
 */
const beadsFor = (dice: Dice) =>
  dice.mixed(Object.entries(dice.one(BEADS))).map(([label, say]) => ({ label, say }));

/** The choices are all the beads. */
function chooseBead(dice: Dice, parts: QuestionPart[], beads: QuestionChoice[], right: number, why: string) {
  // Filtered by index, so the other three beads are offered even if some do not occur in the
  // puzzle.
  const wrong = beads.filter((_, i) => i !== right);
  return choose(dice, parts, beads[right] ?? '', wrong, why);
}

export const patterns: Maker = (dice) => {
  const beads = beadsFor(dice);
  const unit = dice.one(UNITS);
  // At least two full repeats are shown, four beads for a unit of two and six for a unit of three;
  // otherwise the pattern could not be told.
  const shown = dice.between(unit.length * 2, 7);
  // Wraps around the unit. With [0, 1, 1] and seven beads shown, the row is 0 1 1 0 1 1 0, and
  // position 7 gives 7 % 3 = 1, so bead 1 comes next.
  const nth = (n: number) => unit[n % unit.length] ?? 0;
  const row = fromTo(0, shown - 1).map((n) => beads[nth(n)]);
  const parts = [
    big(`${row.map((bead) => bead?.label).join(' ')} ❓`, `${row.map((bead) => bead?.say).join(', ')}.`),
    text('What comes next?'),
  ];
  const why = `The part that repeats is ${unit.map((bead) => beads[bead]?.say).join(', ')}.`;
  return chooseBead(dice, parts, beads, nth(shown), why);
};

export const shapes: Maker = (dice) => {
  const named = dice.one(SHAPES);
  // Heads asks by clue, tails by name. Each way brings its own list of shapes to keep out: a
  // square would also answer "Find the rectangle." Shapes without a list get an empty one.
  const [clue, shape, alsoFit = []] = dice.heads() ? dice.one(SHAPE_CLUES) : ['', named, ALSO_CALLED[named]];
  const others = dice.some(
    3,
    SHAPES.filter((other) => other !== shape && !alsoFit.includes(other)),
  );
  const colors = dice.mixed(SHAPE_COLORS);
  // Every call takes a color off the shuffled list, so the four shapes differ in color and the
  // color gives no hint. Six colors are enough for the four calls; call it once per shape.
  const drawn = (k: string) => ({ label: '', shape: { k, color: colors.pop() ?? '' } });
  const question = clue ? `Which shape ${clue}?` : `Find the ${shape}.`;
  // The choices are drawings without a label, so the answer is put into words here.
  return { ...choose(dice, [big(question)], drawn(shape), others.map(drawn)), answerLabel: `the ${shape}` };
};

const squareOfThree: Maker = (dice) => {
  const beads = beadsFor(dice);
  const shift = dice.one([1, 2]);
  // Each row is the one above moved along by the shift. With a shift of 1 the rows are 0 1 2, 1 2
  // 0 and 2 0 1. Rows and columns hold each bead once, which leaves one answer for the gap. The
  // fourth bead is never in the grid and is offered as a wrong choice.
  const square = fromTo(0, 8).map((cell) => (cell + Math.floor(cell / 3) * shift) % 3);
  const gap = dice.between(0, 8);
  const cells = square.map((bead, cell) => (cell === gap ? '❓' : (beads[bead]?.label ?? '')));
  const parts: QuestionPart[] = [
    text('Every row has the same three pictures. Which one is missing?'),
    { k: 'grid', cells },
  ];
  return chooseBead(dice, parts, beads, square[gap] ?? 0, 'It is the one that its row does not have yet.');
};

const oddOneOut: Maker = (dice) => {
  // Two kinds are drawn: the first gives the three that belong together, the second gives the
  // stranger.
  const [[kind, members], [, strangers]] = dice.two(Object.entries(ODD_ONE_OUT));
  const odd = dice.one(strangers.split('|'));
  const why = `The others are all ${kind}, and the ${wordsOf(odd).toLowerCase()} is not.`;
  return choose(
    dice,
    [emoji('🤔'), text('Which one does not belong?')],
    odd,
    dice.some(3, members.split('|')),
    why,
  );
};

const numberSteps: Maker = (dice) => {
  const [first, step] = [dice.between(1, 9), dice.between(2, 5)];
  const rising = fromTo(0, 4).map((n) => first + n * step);
  const up = dice.heads();
  // Counting down uses the same numbers backwards, so it ends at first and cannot fall below 1.
  // From 3 in steps of 4, it shows 19, 15, 11, 7 and asks for 3.
  const numbers = up ? rising : rising.reverse();
  const shown = numbers.slice(0, -1).join(', ');
  const parts = [big(`${shown}, ?`, `${shown}.`), text('Which number comes next?')];
  return chooseNumber(dice, parts, numbers.at(-1) ?? 0, {
    why: `The numbers go ${up ? 'up' : 'down'} by ${step} each time.`,
  });
};

const threeKids: Maker = (dice) => {
  const [top = '', middle = '', bottom = ''] = dice.some(3, KIDS);
  const [more, most, least] = dice.one(COMPARISONS);
  // The clues link top to middle and middle to bottom, which fixes the whole order. Mixing them
  // keeps the first name from always being the top one.
  const clues = dice.mixed([`${top} is ${more} than ${middle}.`, `${middle} is ${more} than ${bottom}.`]);
  const [word, right, wrong] = dice.heads() ? [most, top, bottom] : [least, bottom, top];
  const parts = [emoji('🕵️'), story(clues.join(' ')), text(`Who is the ${word}?`)];
  return choose(
    dice,
    parts,
    right,
    [middle, wrong],
    `From ${most} to ${least}, they are ${top}, ${middle} and ${bottom}.`,
  );
};

export const brain = anyOf(squareOfThree, oddOneOut, numberSteps, threeKids, fromBank(RIDDLES));
