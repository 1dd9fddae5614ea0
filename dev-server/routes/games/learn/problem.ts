import { basketValue, orderValue, sortValue, tilesValue } from '@/features/games/learn/inputs/codes';
import { wordsOf } from '@/features/games/learn/inputs/labels';
import { isSpoken, isSpokenPart } from '@/features/games/learn/question/readLines';
import type {
  Answer,
  AnswerInput,
  BasketWord,
  QuestionChoice,
  QuestionPart,
} from '@/features/games/learn/records';
import type { LearnSettings } from '@/kits/games/catalogue/records';
import { fromTo, type Dice } from './dice';

/** A question with its answer, which never leaves the server before it is answered. */
export interface Problem {
  parts: QuestionPart[];
  choices: QuestionChoice[];
  input?: AnswerInput;
  /** The index of the right choice, or the input's right code. */
  answer: number;
  answerLabel: string;
  why?: string;
}

/** Makes one problem, or several that belong together. The settings have the game's defaults filled in. */
export type Maker = (dice: Dice, settings: LearnSettings) => Problem | Problem[];

/** A text stands for a choice with that label. */
type Option = string | QuestionChoice;

export const text = (words: string, say?: string): QuestionPart => ({ k: 'text', text: words, say });
export const big = (words: string, say?: string): QuestionPart => ({ k: 'big', text: words, say });
export const story = (words: string): QuestionPart => ({ k: 'story', text: words });
export const emoji = (picture: string): QuestionPart => ({ k: 'emoji', text: picture });

/** One sentence, said in one breath, whose last words stand big on a line of their own. */
export const endingBig = (start: string, end: string) => [text(start, `${start} ${end}`), big(end, '')];

/** A choice that is not read aloud, because hearing it would give the answer away. */
export const unspoken = (label: string): QuestionChoice => ({ label, say: '' });

export function byLevel<Value>({ level }: LearnSettings, easy: Value, medium: Value, hard: Value): Value {
  if (level === 'hard') return hard;
  return level === 'medium' ? medium : easy;
}

const choiceOf = (option: Option): QuestionChoice =>
  typeof option === 'string' ? { label: option } : option;

/** Choices in a fixed order. */
export function among(parts: QuestionPart[], options: Option[], answer: number, why?: string): Problem {
  const choices = options.map(choiceOf);
  const right = choices[answer];
  const words = wordsOf(right?.label ?? '') || right?.say || right?.label || right?.shape?.k;
  return { parts, choices, answer, answerLabel: words ?? '', why };
}

export function choose(
  dice: Dice,
  parts: QuestionPart[],
  right: Option,
  wrong: Option[],
  why?: string,
): Problem {
  const options = dice.mixed([right, ...wrong]);
  return among(parts, options, options.indexOf(right), why);
}

interface NumberOptions {
  why?: string;
  /** How far apart the wrong answers lie. */
  step?: number;
  write?: (n: number) => Option;
}

/** A question whose wrong answers are the right one's neighbours. */
export function chooseNumber(
  dice: Dice,
  parts: QuestionPart[],
  right: number,
  { why, step = 1, write = String }: NumberOptions = {},
): Problem {
  const near = fromTo(-3, 3)
    .map((steps) => right + steps * step)
    .filter((n) => n !== right && n >= 0);
  return choose(dice, parts, write(right), dice.some(3, near).map(write), why);
}

/** A written question: a picture, the question, the right answer, wrong ones parted by "|", and why. */
export type Written = [picture: string, question: string, right: string, wrong: string, why: string];

export function written(dice: Dice, [picture, question, right, wrong, why]: Written): Problem {
  return choose(dice, [emoji(picture), text(question)], right, wrong.split('|'), why);
}

export const fromBank = (bank: Written[]) => (dice: Dice) => written(dice, dice.one(bank));

/** Each question comes from one of the makers. */
export const anyOf =
  (...makers: Maker[]): Maker =>
  (dice, settings) =>
    dice.one(makers)(dice, settings);

const listed = (labels: string[]) => labels.map((label) => wordsOf(label).toLowerCase()).join(', ');

/** Pictures to sort. `groups` has each group's label and its items. */
export function sortIntoGroups(
  dice: Dice,
  question: string,
  groups: [string, string[]][],
  why: string,
): Problem {
  const items = dice.mixed(
    groups.flatMap(([, members], group) => members.map((label) => ({ label, group }))),
  );
  return {
    parts: [text(question)],
    choices: [],
    input: { kind: 'group', items: items.map(({ label }) => label), bins: groups.map(([label]) => label) },
    answer: sortValue(
      items.map(({ group }) => group),
      groups.length,
    ),
    answerLabel: groups
      .map(([label, members]) => `${listed([...members].sort())} in “${wordsOf(label)}”`)
      .join('; '),
    why,
  };
}

/** A question, its steps from first to last parted by "|", and why. */
export type Sequence = [question: string, steps: string, why: string];

export function putInOrder(dice: Dice, [question, steps, why]: Sequence): Problem {
  const inOrder = steps.split('|');
  const items = dice.mixed(inOrder);
  const answer = orderValue(inOrder.map((step) => items.indexOf(step)));
  if (answer === 0) return putInOrder(dice, [question, steps, why]);
  return {
    parts: [text(question)],
    choices: [],
    input: { kind: 'order', items },
    answer,
    answerLabel: listed(inOrder),
    why,
  };
}

export function spellWithTiles(dice: Dice, parts: QuestionPart[], word: string, spare: string[]): Problem {
  const tiles = dice.mixed([...word, ...spare].map((letter, slot) => ({ letter, slot })));
  return {
    parts,
    choices: [],
    input: { kind: 'tiles', n: word.length, letters: tiles.map(({ letter }) => letter) },
    answer: tilesValue([...word].map((_, slot) => tiles.findIndex((tile) => tile.slot === slot))),
    answerLabel: word,
    why: `It is spelled ${[...word.toUpperCase()].join(', ')}.`,
  };
}

type Basket = BasketWord & { words: BasketWord[] };

export function sortIntoBaskets(dice: Dice, question: string, baskets: Basket[], why: string): Problem {
  const items = dice.mixed(baskets.flatMap(({ words }, basket) => words.map((word) => ({ word, basket }))));
  const contents = ({ label, words }: Basket) =>
    `${words
      .map((word) => word.say ?? word.label)
      .sort()
      .join(', ')} with “${wordsOf(label)}”`;
  return {
    parts: [text(question)],
    choices: [],
    input: {
      kind: 'sort',
      items: items.map(({ word }) => word),
      bins: baskets.map(({ label, say }) => ({ label, say })),
    },
    answer: basketValue(items.map(({ basket }) => basket)),
    answerLabel: baskets.map(contents).join('; '),
    why,
  };
}

export function linesToRead({ parts, choices }: Problem): string[] {
  return [
    ...parts.filter(isSpokenPart).map((part) => part.say ?? part.text),
    ...choices.filter(isSpoken).map((choice) => choice.say ?? choice.label),
  ];
}

export function isRight({ input, answer }: Problem, given: Answer): boolean {
  if ('pick' in given) return !input && given.pick === answer;
  if (input?.kind !== 'tiles') return !!input && given.value === answer;

  // Tiles of the same letter are interchangeable, but each can be used only once.
  const digits = [...String(given.value)];
  const spelled = (code: string[]) => code.map((digit) => input.letters[Number(digit) - 1] ?? '?').join('');
  return new Set(digits).size === digits.length && spelled(digits) === spelled([...String(answer)]);
}
