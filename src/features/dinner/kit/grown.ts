import { askGrownup } from '@/foundation/pins/askGrownup';
import { current, useSession } from '@/foundation/session/session';

/** Whether the controls that change dinner things show. A kitchen screen shows them to everybody. */
export function useGrown(): boolean {
  const { me } = useSession();
  return me?.role === 'grownup' || !!me?.shared;
}

/**
 * A handler that runs the action for a grown-up, handing back its promise, and otherwise asks for one first. Buttons
 * that are `grown` have it built in.
 */
export function asGrown<Args extends unknown[]>(action: (...args: Args) => unknown) {
  return (...args: Args): unknown => {
    if (current.me?.role === 'grownup') return action(...args);
    return askGrownup('A grown-up does this one.', () => action(...args));
  };
}
