import { useEffect } from 'react';
import { useScreenNow } from '@/features/bank/time/useScreenNow';
import { warnings } from '@/features/bank/time/warnings';
import { familyNow } from '@/foundation/clock/familyNow';
import { current } from '@/foundation/session/session';
import { zoneOf } from '@/foundation/session/zone';
import { play } from '@/kits/speech/sounds';
import { speak } from '@/kits/speech/speech';

const AFTER_THE_SOUND_MS = 1500;

const given = new Set<string>();

/** Tells the kids aloud that their computer time is nearly or wholly up. */
export function useComputerWarnings(): void {
  const kids = useScreenNow(true);
  useEffect(() => {
    for (const { key, text, ring } of warnings(kids, given, familyNow(zoneOf(current.me)).day)) {
      const say = () => speak(text, '', 'timers');
      given.add(key);
      if (ring) {
        play('timesup');
        setTimeout(say, AFTER_THE_SOUND_MS);
      } else {
        say();
      }
    }
  }, [kids]);
}
