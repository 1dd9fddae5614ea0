import { useLoad } from '@/foundation/ui/hooks/useLoad';
import { usePoll } from '@/foundation/ui/hooks/usePoll';
import { getRoutineNow } from './calls';

/** Sends one tap to the server. */
export type Act = (work: () => Promise<unknown>) => Promise<void>;

/** Today's runs, kept fresh. A refused action's error outlasts the loads, until the next action. */
export function useRoutineNow(pollMs: number) {
  const { data: now, error, reload, write } = useLoad('routines', getRoutineNow);
  usePoll(reload, pollMs);

  // A refusal often means that the run has moved on, so that reloads too.
  const act: Act = async (work) => {
    if (!(await write(work))) await reload();
  };
  return { now, error, act };
}
