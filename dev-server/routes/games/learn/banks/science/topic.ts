import type { Sequence, Written } from '../../problem';

/** Things that fall into groups. It gives a sorting task, and a "Which one…?" about each thing. */
export interface Sorting {
  question: string;
  why: string;
  /** Each group's label, the question that asks for one of its things, and the things parted by "|". */
  groups: [label: string, which: string, things: string][];
}

interface Grade {
  facts: Written[];
  sorting: Sorting;
  sequences: Sequence[];
}

export type Topic = Record<'easy' | 'medium' | 'hard', Grade>;
