import { useEffect, useState } from 'react';
import { play } from '@/kits/speech/sounds';
import { speak } from '@/kits/speech/speech';
import type { RoutineRun } from '../records';
import { announcements } from './announcements';

const AFTER_SOUND_MS = 800;

/** Says each of a run's lines once for as long as the board is up. */
export function useAnnouncements(run: RoutineRun): void {
  const [said] = useState(() => new Set<string>());
  const [timers] = useState<ReturnType<typeof setTimeout>[]>([]);

  useEffect(() => {
    for (const { text, sound } of announcements(run)) {
      const mark = `${run.id} ${text}`;
      if (said.has(mark)) continue;
      said.add(mark);
      const say = () => speak(text, '', 'beat');
      if (sound) {
        play(sound);
        timers.push(setTimeout(say, AFTER_SOUND_MS));
      } else say();
    }
  }, [run, said, timers]);

  useEffect(() => () => timers.forEach(clearTimeout), [timers]);
}
