import type { Idea, IdeaState } from './records';

export const IDEA_STATES: { state: IdeaState; label: string }[] = [
  { state: 'new', label: '🆕 New' },
  { state: 'planned', label: '🛠️ Planned' },
  { state: 'done', label: '✅ Done' },
  { state: 'no', label: '💤 Not now' },
];

/** A state that a newer server has added shows as it comes. */
export const stateLabel = (state: string) => IDEA_STATES.find((row) => row.state === state)?.label ?? state;

export const isOpen = ({ state }: Idea) => state === 'new' || state === 'planned';
