import { useEffect, useReducer, useState } from 'react';
import { beatSeen } from '@/features/timers/beat/beatSeen';
import { getBeatNow } from '@/features/timers/beat/calls';
import type { BeatRun } from '@/features/timers/beat/records';
import { READY } from '@/foundation/session/features';
import { awaitsTokens, raceWantsScreen } from './races';
import { showScreen } from './showScreen';

const CHECK_EVERY_MS = 20_000;

/** Opens a race on the kitchen screen. Gives the closed race whose tokens are still to come, for its chip. */
export function useBeatCheck(on: boolean, path: string): { chipRun: BeatRun | null; checkNow: () => void } {
  const [chipRun, setChipRun] = useState<BeatRun | null>(null);
  const [asked, checkNow] = useReducer((count: number) => count + 1, 0);
  const onBeatScreen = path === READY.beat_the_clock;

  useEffect(() => {
    if (!on) return;
    let stopped = false;

    async function check() {
      // A failed request changes nothing.
      const answer = await getBeatNow().catch(() => null);
      if (stopped || !answer) return;
      const { run } = answer;
      setChipRun(run && awaitsTokens(run, beatSeen) ? run : null);
      if (!run || onBeatScreen || !raceWantsScreen(run, beatSeen)) return;
      if (run.state === 'running') beatSeen.opened.add(run.id);
      showScreen(READY.beat_the_clock);
    }

    void check();
    const timer = setInterval(() => void check(), CHECK_EVERY_MS);
    return () => {
      stopped = true;
      clearInterval(timer);
    };
  }, [on, path, onBeatScreen, asked]);

  return { chipRun: on && !onBeatScreen ? chipRun : null, checkNow };
}
