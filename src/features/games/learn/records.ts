import type { LearnSettings } from '@/kits/games/catalogue/records';
import type { GamesToday, PlayerChoice } from '@/kits/games/records';

/** A line of the question's own words. With `say` empty, it is not among the lines that are read aloud. */
interface Words {
  text: string;
  say?: string | null;
}

export type Direction = 'N' | 'E' | 'S' | 'W';

/** What each kind of part carries. */
export interface PartFields {
  text: Words;
  big: Words;
  story: Words;
  emoji: { text: string };
  count: { n: number; emoji: string };
  clock: { h: number; m: number };
  coins: { coins: number[] };
  /** `k2` of the `n` slices are filled. */
  pie: { n: number; k2: number };
  grid: { cells: string[] };
  compass: { arrow?: Direction | null; letters?: string | null; small?: boolean | null };
  /** "us", "cont", "ocean", or anything else for the countries. Its places are the question's choices. */
  map: { map: string };
  /** Ten frames of `size` cells: the first `red` hold a counter, and the rest up to `ring` a ring. */
  frame: { size: number; red: number; ring?: number | null };
  groups: { emoji: string; a: number; b: number; op: '+' | '−' };
  line: { max: number; at: number };
  base10: { tens: number; ones: number };
  path: { stones: (number | null)[] };
  gator: { a: number; b: number; dots?: boolean | null };
  bars: { bars: { name: string; len: number; color: string }[]; clips?: boolean | null };
  graph: { title: string; rows: { label: string; n: number; emoji: string }[] };
  item: { emoji: string; name: string; price: number };
}

export type PartKind = keyof PartFields;
export type QuestionPart<Kind extends PartKind = PartKind> = { [K in Kind]: { k: K } & PartFields[K] }[Kind];

export interface QuestionChoice {
  label: string;
  say?: string | null;
  shape?: { k: string; color: string } | null;
  /** A country's key. */
  flag?: string | null;
  /** The key of a place on the question's map. */
  region?: string | null;
}

export interface BasketWord {
  label: string;
  say?: string | null;
}

/** What each kind of input carries. An item is an emoji, a blank and words. */
export interface InputFields {
  group: { items: string[]; bins: string[] };
  order: { items: string[] };
  tiles: { n: number; letters: string[] };
  sort: { items: BasketWord[]; bins: BasketWord[] };
  /** With `total`, the running sum is shown. */
  coins: { coins: number[]; total?: boolean | null };
  /** Tens and ones. Any kind that we don't know is built like this too. */
  blocks: object;
}

export type InputKind = keyof InputFields;
export type AnswerInput<Kind extends InputKind = InputKind> = {
  [K in Kind]: { kind: K } & InputFields[K];
}[Kind];

export interface LearnRound {
  game: string;
  /** Only what was picked: the server knows the defaults. */
  opts: LearnSettings;
  players: PlayerChoice;
}

export interface LearnQuestion {
  id: string;
  personId: string;
  n: number;
  total: number;
  /** False for a kid who can't read, who must hear the question and wait the longer of `lockMs` and `minMs`. */
  reader?: boolean | null;
  lockMs?: number | null;
  minMs?: number | null;
  /** The question's own lines, then one for each spoken choice. */
  read: string[];
  parts: QuestionPart[];
  choices: QuestionChoice[];
  input?: AnswerInput | null;
}

export interface RoundSummaryRow {
  person_id: string;
  right: number;
  asked: number;
  earned: number;
  /** In races: the time with its penalties, the best before this round, and whether it was beaten. */
  ms?: number | null;
  best?: number | null;
  newBest?: boolean | null;
}

export type NextReply =
  { done: true; summary?: RoundSummaryRow[] | null } | { done?: false | null; question: LearnQuestion };

/** The index of a choice, or the code of an input. */
export type Answer = { pick: number } | { value: number };

/** With the time that it took. */
export type SentAnswer = Answer & { clientMs: number };

export interface RushStrike {
  /** Today's warnings, this one included. */
  strikes: number;
  max: number;
  lost?: number | null;
}

export interface AnswerResult {
  right: boolean;
  rushed: boolean;
  strike?: RushStrike | null;
  why?: string | null;
  answerLabel: string;
  /** The index of the right choice. */
  answer: number;
  done: boolean;
  summary?: RoundSummaryRow[] | null;
  today?: GamesToday | null;
}

export interface RaceBestRow {
  person_id: string;
  opts: LearnSettings;
  ms: number;
}
