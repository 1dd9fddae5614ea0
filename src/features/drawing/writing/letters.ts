import { capitals } from './capitals';
import { digits } from './digits';
import { smallLetters } from './smallLetters';
import type { LetterStroke, StrokeTable } from './strokes';

export const SETS = ['upper', 'lower', 'digits'] as const;
export type SetKey = (typeof SETS)[number];

export const SET_LABEL: Record<SetKey, string> = { upper: 'ABC', lower: 'abc', digits: '123' };

export interface LetterModel {
  ch: string;
  /** What it is called aloud: "big A". */
  name: string;
  strokes: readonly LetterStroke[];
  /** Its width in letter units. */
  w: number;
}

const DIGIT_WORDS = ['zero', 'one', 'two', 'three', 'four', 'five', 'six', 'seven', 'eight', 'nine'];
const MARGIN = 5;

function modelsOf(table: StrokeTable, nameOf: (ch: string) => string): LetterModel[] {
  return Object.entries(table).map(([ch, strokes]) => {
    const right = Math.max(...strokes.flatMap(({ p }) => p.map(([x]) => x)));
    return { ch, name: nameOf(ch), strokes, w: Math.ceil(right) + MARGIN };
  });
}

const built: Partial<Record<SetKey, LetterModel[]>> = {};

/** Each set is built when it is first used. */
export const CHARS: Readonly<Record<SetKey, readonly LetterModel[]>> = {
  get upper() {
    return (built.upper ??= modelsOf(capitals(), (ch) => `big ${ch}`));
  },
  get lower() {
    return (built.lower ??= modelsOf(smallLetters(), (ch) => `little ${ch}`));
  },
  get digits() {
    return (built.digits ??= modelsOf(digits(), (ch) => `number ${DIGIT_WORDS[Number(ch)]}`));
  },
};
