import type { QuestionChoice } from '../records';

/** What the choice grid and the map both need to take an answer and to show it. */
export interface Picking {
  choices: QuestionChoice[];
  /** The index of the pick that is being marked. */
  picked?: number;
  /** Once answered, the index of the right choice, and of the pick if that was wrong. */
  right?: number;
  wrong?: number;
  disabled: boolean;
  onPick: (index: number) => unknown;
}
