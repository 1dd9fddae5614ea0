import { cancelPrompts } from '@/foundation/pins/kidPin';
import { idleMs } from '@/foundation/session/idle';
import { usePoll } from '@/foundation/ui/hooks/usePoll';
import { goHome, startOver } from '@/foundation/ui/navigation';
import { busy } from '../screenUse';
import { IDLE_HOME, idleGoHome } from './places';

const CHECK_EVERY_MS = 30_000;

function useIdleReturn(shared: boolean, path: string, leave: () => void) {
  function check() {
    if (idleMs() >= IDLE_HOME) cancelPrompts();
    if (idleGoHome({ shared, path }, idleMs(), busy())) leave();
  }
  usePoll(check, CHECK_EVERY_MS, { on: shared });
}

/** Takes a kitchen screen that was left somewhere back to the home screen. */
export function useIdleHome(shared: boolean, path: string): void {
  useIdleReturn(shared, path, goHome);
}

/** Leaves the error page when the screen is idle. It starts over, so that even a crashed home screen is drawn anew. */
export function useIdleRestart(shared: boolean): void {
  useIdleReturn(shared, '', () => startOver('/'));
}
