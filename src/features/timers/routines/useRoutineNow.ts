import { useLoad } from '@/foundation/ui/hooks/useLoad';
import { usePoll } from '@/foundation/ui/hooks/usePoll';
import { getRoutineNow } from './calls';

/** Sends one tap to the server, and returns whether it was taken. */
export type Act = (work: () => Promise<unknown>) => Promise<boolean>;

/** Today's runs, kept fresh. A refused action's error outlasts the loads, until the next action. */
export function useRoutineNow(pollMs: number) {
  // For everyone, or the board would begin again at the end of a kid's turn.
  const { data: now, error, reload, write } = useLoad('routines', getRoutineNow, { forEveryone: true });
  usePoll(reload, pollMs);
  return { now, error, act: write };
}
