import { fmt } from '../engine/fmt';
import type { RoutineKey, RunState } from './records';

export const ROUTINES: Record<RoutineKey, { emoji: string; name: string }> = {
  evening: { emoji: '🛏️', name: 'Race to Bed' },
  morning: { emoji: '🥣', name: 'Race to Breakfast' },
};

export const stateWords: Record<RunState, string> = {
  planned: 'Coming up',
  down: 'Downstairs first',
  up: 'Upstairs!',
  check: 'Waiting for Mom or Dad to check',
  done: 'All done',
  cancelled: 'Cancelled',
};

export const routineTitle = (routine: RoutineKey) => `${ROUTINES[routine].emoji} ${ROUTINES[routine].name}`;

export const timeText = (seconds: number | null) => (seconds === null ? '–' : fmt(seconds * 1000, true));

export const picksTheBook = (winner: string) => `${winner} picks the book`;

/** What a time field keeps of the typing. */
export const typedTime = (text: string) => text.replace(/[^\d:]/g, '').slice(0, 'HH:MM'.length);

/** "7:30" goes as "07:30". Anything else is the server's to judge. */
export const sentTime = (text: string) => (text.length === 'H:MM'.length ? `0${text}` : text);
