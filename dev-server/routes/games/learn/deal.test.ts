/*
 * Deals rounds for the games' settings with seeded dice and checks the questions from two sides.
 * `faultsOf` looks for flaws in a question's form and tries the answers a player could send
 * against `isRight`. `solver` then works the answer out from the parts shown, without looking at
 * the stored one, and the two results must agree. The later tests cover what a single question
 * can't show: number limits, repeats between rounds, answer lengths and the spread of wrong
 * answers.
 */
import { expect, test } from 'vitest';
import { FLAGS } from '@/features/games/learn/geo/flags';
import { tapPoint } from '@/features/games/learn/geo/maps';
import { wordsOf } from '@/features/games/learn/inputs/labels';
import { basketValue, orderValue, sortValue, tilesValue } from '@/features/games/learn/inputs/codes';
import type { Answer, AnswerInput, PartKind, QuestionPart } from '@/features/games/learn/records';
import { MOST_PLAYERS, roundOpts } from '@/features/games/learn/round/settings';
import { seeded, type Random } from '@/foundation/random';
import { LEARN_GAMES } from '@/kits/games/catalogue/learn';
import type { LearnGameDef, LearnSettings } from '@/kits/games/catalogue/records';
import { deal, identityOf, roundLength } from './deal';
import { diceOf, fromTo } from './dice';
import { isRight, linesToRead, type Problem } from './problem';

const ROUNDS = 6;
/** The game voice cuts a line here. */
const LONGEST_LINE = 400;
/** These have fewer facts than six players get questions. */
const FEW_FACTS = ['math', 'bonds', 'doubles', 'factrace', 'store'];

function everySetting({ opts = [] }: LearnGameDef): LearnSettings[] {
  // Each row of options multiplies the settings so far, so rows of 2 and 3 options give 6. The
  // start is one empty setting rather than none, which also gives a game without options its one
  // run.
  return opts.reduce<LearnSettings[]>(
    (all, row) => all.flatMap((some) => row.map(({ value }) => ({ ...some, ...value }))),
    [{}],
  );
}

/** Math facts has 180 settings, so one round of each is plenty. */
const roundsOf = (game: LearnGameDef, settings: LearnSettings, random: Random) =>
  fromTo(1, game.key === 'math' ? 1 : ROUNDS).map(() =>
    deal(diceOf(random), game.key, roundOpts(settings), roundLength(game.key, MOST_PLAYERS)),
  );

/** Every list of `length` numbers below `base`. */
function lists(length: number, base: number, repeats: boolean): number[][] {
  // The one empty list is what the longer lists grow from; with no list at all, `flatMap` would
  // have nothing to extend. For length 2 and base 3 there are 9 lists with repeats and 6 without.
  if (length === 0) return [[]];
  return lists(length - 1, base, repeats).flatMap((list) =>
    fromTo(0, base - 1).flatMap((n) => (repeats || !list.includes(n) ? [[...list, n]] : [])),
  );
}

/** Every code that the input can send, with what it shows. */
function arrangements(input: AnswerInput): [code: number, shows: string][] {
  // Pairs each list's code with the text that stands for it. By default that is the list itself,
  // such as "0,2,1", so different arrangements stay apart.
  const coded = (
    all: number[][],
    code: (list: number[]) => number,
    shows: (list: number[]) => string = String,
  ) => all.map((list): [number, string] => [code(list), shows(list)]);
  switch (input.kind) {
    case 'group':
      return coded(lists(input.items.length, input.bins.length, true), (list) =>
        sortValue(list, input.bins.length),
      );
    // Each item gets a 0 or a 1, so three items have 2 × 2 × 2 = 8 codes.
    case 'sort':
      return coded(lists(input.items.length, 2, true), basketValue);
    case 'order':
      return coded(lists(input.items.length, input.items.length, false), orderValue);
    // Shown as the spelled word, not as positions: when a letter comes twice, swapping the two
    // tiles gives another list but the same word, and that must count as one answer.
    case 'tiles':
      return coded(lists(input.n, input.letters.length, false), tilesValue, (list) =>
        list.map((i) => input.letters[i]).join(''),
      );
    // Any other input is tried with the numbers 1 to 109. A right answer outside that range would
    // be reported as having no right answer.
    default:
      return fromTo(1, 109).map((n) => [n, String(n)]);
  }
}

/**
 * Returns what the right answers show rather than their codes or positions, and the set merges
 * those that look alike. A sound question leaves exactly one.
 */
function rightAnswers(problem: Problem): string[] {
  const { input, choices } = problem;
  const offered: [Answer, string][] = input
    ? arrangements(input).map(([value, shows]) => [{ value }, shows])
    : choices.map(({ label }, pick) => [{ pick }, label]);
  return [...new Set(offered.filter(([answer]) => isRight(problem, answer)).map(([, shows]) => shows))];
}

function faultsOf(problem: Problem): string[] {
  const { parts, choices, input, answerLabel } = problem;
  const lines = linesToRead(problem);
  const right = rightAnswers(problem);
  // Tiles have no `items`, so they fall back to the empty `choices`, and a letter may come twice
  // among them.
  const offered = input && 'items' in input ? input.items : choices;
  const map = parts.find((part) => part.k === 'map')?.map;
  // Each key finishes a sentence about the question. The first looks for words such as "undefined"
  // in the JSON, which appear there once a missing value has been put into a text.
  const faults = {
    'has a hole': /undefined|NaN|Infinity/.test(JSON.stringify(problem)) || !answerLabel,
    'is not read aloud': lines.length === 0 || lines.some((line) => !line || line.length > LONGEST_LINE),
    'has too few or many choices': input ? choices.length > 0 : choices.length < 2 || choices.length > 4,
    'offers a thing twice': new Set(offered.map((thing) => JSON.stringify(thing))).size < offered.length,
    'has not exactly one right answer': right.length !== 1,
    'spells another word': input?.kind === 'tiles' && (input.letters.length > 9 || right[0] !== answerLabel),
    'has a place that is not on its map': !!map && choices.some(({ region }) => !tapPoint(map, region ?? '')),
    'has a flag that can’t be drawn': choices.some(({ flag }) => flag && !FLAGS[flag]),
  };
  return Object.entries(faults).flatMap(([fault, found]) =>
    found ? [`${fault}: ${JSON.stringify(problem)}`] : [],
  );
}

/** Whether a sum such as "3 + 4 = 7" is true. */
function holds(sum: string): boolean {
  // "3 + 4 = 7" gives 3, 4 and 7. With fewer than three numbers `result` is undefined, which
  // equals none of the four results, so the sum is false. The minus is the sign "−", not a hyphen.
  const [a = 0, b = 0, result] = numbersIn(sum);
  const results = { '+': a + b, '−': a - b, '×': a * b, '÷': a / b };
  return Object.entries(results).some(([op, value]) => sum.includes(op) && value === result);
}

/**
 * Reads whole numbers without a sign, and gives an empty list when there are none.
 */
const numbersIn = (words: string) => (words.match(/\d+/g) ?? []).map(Number);
const total = (numbers: number[]) => numbers.reduce((sum, n) => sum + n, 0);

/** Works a question out from what it shows, as a child would. */
function solver({ parts }: Problem) {
  // The cast hides that the part may be absent; `tensones` relies on getting undefined then.
  const part = <Kind extends PartKind>(k: Kind) => parts.find((shown) => shown.k === k) as QuestionPart<Kind>;
  const words = parts.map((shown) => ('text' in shown ? shown.text : '')).join(' ');
  const named = (name: string) => words.includes(name.toLowerCase());
  const fillsTheGap = (label: string) => holds(part('big').text.replace('?', label));
  // Drops a cent sign, or an emoji and its space in front, before comparing: "25¢" matches 25. An
  // undefined answer matches no ordinary label.
  const is = (answer: number | string | undefined) => (label: string) =>
    label.replace(/¢|^\W+ /u, '') === String(answer);
  // Takes the last row by size when the question says something like "biggest", "longest" or
  // "most", and otherwise the first. It sorts a copy, since sorting changes the array in place.
  const extreme = <Row>(rows: Row[], size: (row: Row) => number) =>
    [...rows].sort((a, b) => size(a) - size(b)).at(/bigg|long|most/.test(words) ? -1 : 0);

  // Keyed by game. Each entry is a function, so a part is looked up only for the game being
  // solved; reading `part('clock').h` for another game would throw. Games without an entry skip
  // this second check.
  const solvers: Record<string, (labels: string[]) => (label: string) => boolean> = {
    math: () => fillsTheGap,
    factrace: () => fillsTheGap,
    missing: () => fillsTheGap,
    doubles: () => fillsTheGap,
    bonds: () => (label) => fillsTheGap(label) && is(part('frame').size - part('frame').red)(label),
    counting: () => is(part('count').n),
    money: () => is(total(part('coins').coins)),
    clock: () => is(`${part('clock').h}:${`0${part('clock').m}`.slice(-2)}`),
    compare: (labels) => is(extreme(labels, Number)),
    tensones: () => is(part('base10') ? part('base10').tens * 10 + part('base10').ones : numbersIn(words)[0]),
    store: () => is(named('change') ? (numbersIn(words)[1] ?? 0) - part('item').price : part('item').price),
    // The picture has to agree with the words before the sum is worked out.
    addtake() {
      const [a = 0, b = 0] = numbersIn(words);
      expect(part('groups')).toMatchObject({ a, b, op: named('away') ? '−' : '+' });
      return is(named('away') ? a - b : a + b);
    },
    // Compares by cross-multiplying, so equal fractions match: for 2 of 4 slices, "1/2" fits
    // because 1 × 4 = 2 × 2.
    fractions: () => (label) => {
      const [top = 0, bottom = 0] = numbersIn(label);
      return top * part('pie').n === bottom * part('pie').k2;
    },
    // From 5, "forward 3" and "back 2" land on 6. A landing beyond the line's end gives undefined,
    // so no number fits.
    numline() {
      const hops = [...words.matchAll(/(forward|back) (\d+)/g)].map(
        ([, way, n]) => Number(n) * (way === 'back' ? -1 : 1),
      );
      const lands = part('line').at + total(hops);
      return is(lands <= part('line').max ? lands : undefined);
    },
    // Puts the label in the gap and wants every step to equal the first number in the words. For
    // steps of 5 on 5, 10, gap, 20, only 15 fits.
    skipcount: () => (label) => {
      const stones = part('path').stones.map((stone) => stone ?? Number(label));
      return stones.slice(1).every((stone, i) => stone - (stones[i] ?? 0) === numbersIn(words)[0]);
    },
    gator() {
      const { a, b } = part('gator');
      return (sign) => (sign === '<' && a < b) || (sign === '>' && a > b) || (sign === '=' && a === b);
    },
    measure() {
      const { bars } = part('bars');
      const [asked, other] = [bars.find(({ name }) => named(name)), bars.find(({ name }) => !named(name))];
      if (!asked) return is(extreme(bars, ({ len }) => len)?.name);
      return is(named('longer') ? asked.len - (other?.len ?? 0) : asked.len);
    },
    // The order in which the rows are named decides the subtraction. With 7 for the first and 4
    // for the second, "more" gives 3, and otherwise the sum is 11. If no row is named, the answer
    // is the label of the largest or smallest.
    picgraph() {
      const { rows } = part('graph');
      const place = ({ label }: { label: string }) => words.indexOf(` ${label.toLowerCase()} `);
      const [first, second] = rows.filter((row) => place(row) >= 0).sort((a, b) => place(a) - place(b));
      if (!first) return is(extreme(rows, ({ n }) => n)?.label);
      return is(first.n + (second?.n ?? 0) * (named('more') ? -1 : 1));
    },
  };
  return solvers;
}

test.each(LEARN_GAMES.map((game) => [game.key, game] as const))(
  '%s: every setting gives sound questions with one right answer, and repeats none',
  (key, game) => {
    const random = seeded(1);
    for (const settings of everySetting(game)) {
      const rounds = roundsOf(game, settings, random);
      expect(rounds.flat().flatMap(faultsOf)).toEqual([]);

      // Repeats are allowed only to games that run out of facts, and even those must show nine
      // different questions.
      for (const round of rounds) {
        const different = new Set(round.map(identityOf)).size;
        expect(different, JSON.stringify(settings)).toBeGreaterThanOrEqual(
          FEW_FACTS.includes(key) ? 9 : round.length,
        );
      }

      for (const problem of rounds.flat()) {
        // The solver tries the same answers that `rightAnswers` does, in the same order, so the
        // two lists can be compared directly.
        const labels = problem.input ? fromTo(1, 109).map(String) : problem.choices.map(({ label }) => label);
        const solve = solver(problem)[key];
        if (solve)
          expect(labels.filter(solve(labels)), JSON.stringify(problem)).toEqual(rightAnswers(problem));
      }
    }
  },
);

test('a times table asks only from that table, and “up to” is kept', () => {
  // The numbers of the first part come first and the answer last, so "3 × 7" with the answer 21
  // gives 3, 7, 21.
  const sums = (settings: LearnSettings) =>
    deal(diceOf(seeded(1)), 'math', settings, 120).map(({ parts, answerLabel }) =>
      numbersIn(`${JSON.stringify(parts[0])} ${answerLabel}`),
    );
  for (const [, second] of sums({ op: 'mix', level: 10, table: 7 })) expect(second).toBe(7);
  for (const op of ['+', '−', '×', '÷'])
    for (const level of [10, 20, 100]) {
      // The limit is tested from both sides: up to 20, the largest number seen must be above 18
      // but no more than 20.
      const largest = Math.max(...sums({ op, level, table: 0 }).flat());
      expect(largest, `${op} up to ${level}`).toBeLessThanOrEqual(level);
      expect(largest).toBeGreaterThan(0.9 * level);
    }
});

test('a sum with another animal is the same sum', () => {
  for (const game of ['doubles', 'addtake']) {
    const sums = deal(diceOf(seeded(1)), game, { level: 'easy' }, 10).map(({ parts }) => {
      const groups = parts.find((part) => part.k === 'groups');
      return `${groups?.a} ${groups?.op} ${groups?.b}`;
    });
    expect(new Set(sums).size, game).toBe(10);
  }
});

/**
 * Each of these must hold at least twenty different questions, enough for two rounds of ten.
 */
const ROOMY: [string, LearnSettings][] = [
  ['choices', {}],
  ['manners', {}],
  ['geo', { level: 'home' }],
  ['geo', { level: 'oceans' }],
  ...['living', 'animals', 'body', 'weather', 'forces', 'earth'].flatMap((topic) =>
    ['easy', 'medium', 'hard'].map((level): [string, LearnSettings] => ['science', { topic, level }]),
  ),
];

test.each(ROOMY)('a second round of %s %j repeats no question', (game, settings) => {
  // Passing the same set to both rounds is what lets the second one know the first one's
  // questions.
  const asked = new Set<string>();
  const rounds = [1, 2].map((seed) => deal(diceOf(seeded(seed)), game, settings, 10, asked));
  expect(new Set(rounds.flat().map(identityOf)).size).toBe(20);
});

/** For each question with written answers: where the right one's length ranks, as 'longest', 'shortest' or ''. */
function lengthOfRight({ choices, answer }: Problem): string {
  // A tie for longest or shortest gives '': a right answer of 10 beside 8 and 6 is the longest,
  // but beside 10 and 6 it is neither.
  const lengths = choices.map(({ label }) => wordsOf(label).length);
  const right = lengths[answer] ?? 0;
  const others = lengths.filter((_, i) => i !== answer);
  if (right > Math.max(...others)) return 'longest';
  return right < Math.min(...others) ? 'shortest' : '';
}

test.each([...ROOMY, ['feelings', {}] as const])(
  'in %s %j, the length of an answer gives nothing away',
  (game, settings) => {
    // Questions with two choices are left out, because there the right answer is the longer or the
    // shorter one unless both are equal.
    const asked = deal(diceOf(seeded(1)), game, settings, 30).filter(({ choices }) => choices.length > 2);
    const places = asked.map(lengthOfRight);
    for (const rank of ['longest', 'shortest'])
      expect(places.filter((place) => place === rank).length / places.length, rank).toBeLessThan(0.55);
  },
);

test('a clock’s wrong answers lie before and after the right one, and skip counting offers only its own steps', () => {
  const clocks = deal(diceOf(seeded(1)), 'clock', { level: 'quarter' }, 40);
  const hours = clocks.map(({ choices, answer }) => {
    // Hours are taken modulo 12, so that 12 becomes 0 and counts as the hour after 11.
    const all = choices.map(({ label }) => parseInt(label, 10) % 12);
    const right = all[answer] ?? 0;
    return all.includes((right + 1) % 12) ? 'after' : 'before';
  });
  expect(new Set(hours)).toEqual(new Set(['before', 'after']));
  const tens = deal(diceOf(seeded(1)), 'skipcount', { by: 10 }, 10).flatMap(({ choices }) => choices);
  expect(tens.filter(({ label }) => Number(label) % 10 !== 0)).toEqual([]);
});

test('between them, the games use every kind of part and input', () => {
  const problems = LEARN_GAMES.flatMap((game) =>
    everySetting(game).flatMap((settings) => deal(diceOf(seeded(1)), game.key, settings, 10)),
  );
  // A new kind of part or input needs its count raised here, as well as a game that deals it.
  expect(new Set(problems.flatMap(({ parts }) => parts.map(({ k }) => k))).size).toBe(20);
  expect(new Set(problems.flatMap(({ input }) => input?.kind ?? [])).size).toBe(6);
});
