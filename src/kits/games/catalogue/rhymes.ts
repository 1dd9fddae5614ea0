import { shuffle } from '@/foundation/random';

/** The words of a set rhyme with each other, and with no word of another set. */
// prettier-ignore
export const RHYME_SETS: readonly (readonly [face: string, word: string])[][] = [
  [['🐱', 'cat'], ['🎩', 'hat'], ['🦇', 'bat'], ['🐀', 'rat']],
  [['🐶', 'dog'], ['🐸', 'frog']],
  [['🐝', 'bee'], ['🌳', 'tree'], ['🔑', 'key'], ['🍵', 'tea']],
  [['🐐', 'goat'], ['⛵', 'boat'], ['🧥', 'coat']],
  [['🚗', 'car'], ['⭐', 'star']],
  [['🐻', 'bear'], ['🪑', 'chair'], ['🍐', 'pear'], ['🟦', 'square']],
  [['🐌', 'snail'], ['🐳', 'whale'], ['📬', 'mail']],
  [['🐭', 'mouse'], ['🏠', 'house']],
  [['⏰', 'clock'], ['🧦', 'sock'], ['🔒', 'lock']],
  [['🌙', 'moon'], ['🥄', 'spoon']],
  [['🚂', 'train'], ['🌧️', 'rain'], ['✈️', 'plane']],
  [['🐍', 'snake'], ['🎂', 'cake']],
  [['🛷', 'sled'], ['🛏️', 'bed'], ['🍞', 'bread']],
  [['☀️', 'sun'], ['🏃', 'run']],
  [['🧊', 'ice'], ['🍚', 'rice'], ['🎲', 'dice']],
  [['🔔', 'bell'], ['🐚', 'shell']],
  [['💍', 'ring'], ['🤴', 'king'], ['🎤', 'sing']],
  [['🦆', 'duck'], ['🚚', 'truck']],
  [['👃', 'nose'], ['🌹', 'rose']],
  [['🐔', 'hen'], ['🖊️', 'pen']],
  [['🐑', 'sheep'], ['😴', 'sleep']],
];

export interface RhymeCard {
  face: string;
  word: string;
  /** The place of its set in `RHYME_SETS`. */
  pair: number;
}

/** Two words from each of `n` sets, shuffled. `rnd(k)` gives a whole number below k. */
export function rhymeBoard(n: number, rnd: (k: number) => number): RhymeCard[] {
  const sets = shuffle([...RHYME_SETS.entries()], rnd).slice(0, n);
  const cards = sets.flatMap(([pair, entries]) =>
    shuffle(entries, rnd)
      .slice(0, 2)
      .map(([face, word]) => ({ face, word, pair })),
  );
  return shuffle(cards, rnd);
}
