import { cookingNow } from '@/features/dinner/cooking/cookingNow';
import { musicPlaying } from '@/features/media/radio/music';
import { ringingNow, running } from '@/kits/timers/timers';
import { held, idleMs } from '@/foundation/session/idle';
import { usePoll } from '@/foundation/ui/hooks/usePoll';
import { goHome } from '@/foundation/ui/navigation';
import { idleGoHome } from './places';

const CHECK_EVERY_MS = 30_000;

/** Takes a kitchen screen that was left somewhere back to the home screen. */
export function useIdleHome(shared: boolean, path: string): void {
  function check() {
    const busy = ringingNow().length > 0 || musicPlaying() || held() || cookingNow();
    if (idleGoHome({ shared, path, busy }, idleMs(), running())) goHome();
  }
  usePoll(check, CHECK_EVERY_MS, { on: shared });
}
