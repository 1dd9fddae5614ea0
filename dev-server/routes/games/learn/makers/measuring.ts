/*
 * Builds questions about ribbon lengths, picture graphs and clock times. An exported maker takes
 * the dice and the settings, lets the level decide how hard the question gets, and hands its
 * parts, the right answer and an explanation to among, choose or chooseNumber. The values behind a
 * picture are drawn once and then used for the picture, the answer and the explanation, so that
 * the three agree. Nothing is kept between calls, and the tables at the top are only read.
 */
import type { PartFields, QuestionPart } from '@/features/games/learn/records';
import { twoDigits } from '@/foundation/clock/familyTime';
import { capitalised } from '@/foundation/words';
import { fromTo, type Dice } from '../dice';
import { among, byLevel, choose, chooseNumber, text, type Maker, type Problem } from '../problem';

const RIBBONS = [
  { name: 'Red', color: '#E4572E', marker: '🔴' },
  { name: 'Blue', color: '#3A7CA5', marker: '🔵' },
  { name: 'Green', color: '#3E9B5F', marker: '🟢' },
  { name: 'Yellow', color: '#F2B134', marker: '🟡' },
];

const GRAPHS = [
  { title: 'Fruit we picked', rows: { apples: '🍎', bananas: '🍌', pears: '🍐', oranges: '🍊' } },
  { title: 'Pets on our street', rows: { dogs: '🐶', cats: '🐱', rabbits: '🐰', hamsters: '🐹' } },
  { title: 'What drove by', rows: { cars: '🚗', buses: '🚌', trucks: '🚚', bikes: '🚲' } },
  { title: 'Bugs in the garden', rows: { ants: '🐜', bees: '🐝', ladybugs: '🐞', crickets: '🦗' } },
];

/**
 * Minutes between the times that a level can ask for. A level without an entry falls back to 30 in
 * clock.
 */
const MINUTE_STEP: Record<string, number> = { easy: 30, quarter: 15, five: 5 };

/**
 * Lengths and ribbons are drawn separately and paired by position. Questions about the longer or
 * shortest ribbon have one right answer only if the lengths differ, so this relies on dice.some
 * not repeating a value.
 */
function ribbons(dice: Dice, count: number) {
  const lengths = dice.some(count, fromTo(2, 10));
  return dice.some(count, RIBBONS).map((ribbon, i) => ({ ...ribbon, len: lengths[i] ?? 0 }));
}

/**
 * Copies just the fields that the picture takes; the marker stays behind for the answer choices.
 */
const ribbonPicture = (bars: PartFields['bars']['bars'], clips: boolean): QuestionPart => ({
  k: 'bars',
  bars: bars.map(({ name, len, color }) => ({ name, len, color })),
  clips,
});

function whichRibbon(dice: Dice, count: number): Problem {
  const bars = ribbons(dice, count);
  // Stays in the order of the bars, because the index of the right length is also the index of the
  // right choice: for 4, 9 and 2, the longest is at index 1.
  const lengths = bars.map(({ len }) => len);
  const long = dice.heads();
  const word = (long ? 'long' : 'short') + (count > 2 ? 'est' : 'er');
  return among(
    [text(`Which ribbon is ${word}?`), ribbonPicture(bars, false)],
    bars.map(({ marker, name }) => `${marker} ${name}`),
    lengths.indexOf(long ? Math.max(...lengths) : Math.min(...lengths)),
    `They start at the same line, so look for the one that ${long ? 'reaches farthest' : 'stops first'}.`,
  );
}

function howLong(dice: Dice): Problem {
  const bars = ribbons(dice, 2);
  const { name, len } = dice.one(bars);
  const parts = [
    text(`How many paper clips long is the ${name.toLowerCase()} ribbon?`),
    ribbonPicture(bars, true),
  ];
  return chooseNumber(dice, parts, len, { why: `Count the clips under it: there are ${len}.` });
}

function howMuchLonger(dice: Dice): Problem {
  const bars = ribbons(dice, 2);
  // Sorting puts the longer ribbon first, so the question names the right one and the difference
  // is not negative: 4 and 7 give 7 − 4 = 3.
  const [long, short] = dice.two(bars).sort((a, b) => b.len - a.len);
  const extra = long.len - short.len;
  const parts = [
    text(`How many clips longer is the ${long.name.toLowerCase()} ribbon?`),
    ribbonPicture(bars, true),
  ];
  return chooseNumber(dice, parts, extra, { why: `${long.len} − ${short.len} = ${extra}.` });
}

export const measure: Maker = (dice, settings) => {
  if (settings.level === 'easy') return whichRibbon(dice, 2);
  if (settings.level === 'medium') return howLong(dice);
  return dice.heads() ? whichRibbon(dice, 4) : howMuchLonger(dice);
};

export const picgraph: Maker = (dice, settings) => {
  const graph = dice.one(GRAPHS);
  // Three counts for three rows, matched by index below. They have to differ, or "most" and
  // "fewest" could fit two rows.
  const counts = dice.some(3, fromTo(1, byLevel(settings, 6, 8, 8)));
  const rows = dice
    .some(3, Object.entries(graph.rows))
    .map(([name, emoji], i) => ({ label: capitalised(name), emoji, n: counts[i] ?? 0 }));
  const parts = (question: string): QuestionPart[] => [
    { k: 'graph', title: graph.title, rows },
    text(question),
  ];
  // The larger count comes first, which keeps "how many more" above zero and the wording the right
  // way round.
  const [more, fewer] = dice.two(rows).sort((a, b) => b.n - a.n);
  const [these, those] = [more.label.toLowerCase(), fewer.label.toLowerCase()];

  if (settings.level === 'hard') {
    const sum = more.n + fewer.n;
    return chooseNumber(dice, parts(`How many ${these} and ${those} are there altogether?`), sum, {
      why: `${more.n} + ${fewer.n} = ${sum}.`,
    });
  }
  if (settings.level === 'medium') {
    const extra = more.n - fewer.n;
    return chooseNumber(dice, parts(`How many more ${these} than ${those} are there?`), extra, {
      why: `${more.n} − ${fewer.n} = ${extra}.`,
    });
  }
  if (dice.heads())
    return chooseNumber(dice, parts(`How many ${these} are there?`), more.n, {
      why: 'Each picture in the row counts as one.',
    });
  // Rows and counts share their order, so a position in counts points at the matching row among
  // the choices.
  const most = dice.heads();
  return among(
    parts(`Which row has the ${most ? 'most' : 'fewest'}?`),
    rows.map(({ emoji, label }) => `${emoji} ${label}`),
    counts.indexOf(most ? Math.max(...counts) : Math.min(...counts)),
    `Look for the ${most ? 'longest' : 'shortest'} row.`,
  );
};

function timeChoice(h: number, m: number) {
  const label = `${h}:${twoDigits(m)}`;
  return { label, say: m === 0 ? `${h} o’clock` : label };
}

export const clock: Maker = (dice, { level }) => {
  const step = MINUTE_STEP[String(level)] ?? 30;
  // A step of 15 gives 60 / 15 − 1 = 3, so 0 to 3 become 0, 15, 30 and 45. Even a step of 30
  // leaves the two values that the next draw needs.
  const minutes = fromTo(0, 60 / step - 1).map((n) => n * step);
  const h = dice.between(1, 12);
  const [m, otherM] = dice.two(minutes);
  // An hour earlier or later, so that neither is always wrong.
  const otherH = ((h + (dice.heads() ? 0 : 10)) % 12) + 1;
  // Wrong minutes, wrong hour, then both wrong. For 3:30 with 0 and 4 as the others, that is 3:00,
  // 4:30 and 4:00. The other hour wraps around the dial: 12 goes on to 1, and 1 goes back to 12.
  const wrong = [timeChoice(h, otherM), timeChoice(otherH, m), timeChoice(otherH, otherM)];
  // Dividing by 5 gives a whole number on the dial because every step is a multiple of 5: 45
  // minutes is the 9. Zero gets its own wording, since it would come out as 0 rather than 12.
  const why =
    m === 0
      ? `The short hand is on the ${h}, and the long hand points straight up.`
      : `The short hand has passed the ${h}. The long hand is on the ${m / 5}, which is ${m} minutes.`;
  return choose(dice, [text('What time is it?'), { k: 'clock', h, m }], timeChoice(h, m), wrong, why);
};
