import { create } from 'zustand';
import { now } from '@/foundation/clock/clock';
import { mirrorTimer, unheard, unmirrorTimer } from './calls';

interface MirroredTimer {
  id: string;
  name: string;
  end: number;
  /** Not paused, ringing or stopped. */
  on: boolean;
}

const LONGEST_KEY = 40;
const LONGEST_TITLE = 60;

/** Which ways of being notified are on. */
const useWays = create(() => ({ app: false, web: false }));
/** The end that the server was last told, by timer id. */
const mirrored = new Map<string, number>();

export function setTimersPush(on: boolean, way: 'app' | 'web' = 'app'): void {
  useWays.setState({ [way]: on });
}

export const timersPushOn = (): boolean => Object.values(useWays.getState()).includes(true);
export const useTimersPushOn = (): boolean => Object.values(useWays()).includes(true);

function keyOf(id: string): string {
  const plain = id.toLowerCase().replace(/[^a-z0-9]/g, '');
  return plain.slice(0, LONGEST_KEY) || 't';
}

function send({ id, name, end }: MirroredTimer): void {
  mirrored.set(id, end);
  const title = name.slice(0, LONGEST_TITLE) || 'Timer';
  mirrorTimer({ key: keyOf(id), title, endsAt: new Date(end).toISOString() }).catch(() => {
    // Forget it, so that the next change sends it again.
    if (mirrored.get(id) === end) mirrored.delete(id);
  });
}

/** Makes the server's copy of this device's running timers match the list. */
export function syncTimerPushes(timers: readonly MirroredTimer[]): void {
  if (!timersPushOn()) return;
  const running = timers.filter(({ on, end }) => on && end > now());
  for (const timer of running) if (mirrored.get(timer.id) !== timer.end) send(timer);

  for (const [id, end] of mirrored) {
    if (running.some((timer) => timer.id === id)) continue;
    mirrored.delete(id);
    unmirrorTimer(keyOf(id)).catch((failure: unknown) => {
      // Remember it again, so that it is dropped at the next change, or when the connection is back.
      if (unheard(failure) && !mirrored.has(id)) mirrored.set(id, end);
    });
  }
}
