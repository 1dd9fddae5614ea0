import { useEffect, useRef, useState } from 'react';
import { mono } from '@/foundation/clock/clock';
import { useStable } from '@/foundation/ui/hooks/useStable';
import { play } from '@/kits/speech/sounds';
import { speak } from '@/kits/speech/speech';
import type { BeatRun, BeatState } from '../records';
import { useMoney } from '../useMoney';
import { createCommentary, resultsLine } from './commentary';

const TICK_MS = 1000;
const SECOND_YAY_MS = 700;

/** Keeps one run's clock between the server's answers, and sounds and speaks it. */
export function useRace(run: BeatRun) {
  const { words } = useMoney();
  const [cuesAt] = useState(createCommentary);
  const [left, setLeft] = useState(run.left);
  const [message, setMessage] = useState('Get ready…');
  const [timeUp, setTimeUp] = useState(false);
  const endsAt = useRef(0);
  const state: BeatState = run.state === 'running' && timeUp ? 'done' : run.state;

  const advanceTo = useStable((secondsLeft: number) => {
    setLeft(secondsLeft);
    if (secondsLeft <= 0) setTimeUp(true);
    for (const cue of cuesAt(run, secondsLeft, words)) {
      if (cue.play) play(cue.play);
      if (cue.say) speak(cue.say, run.voice, 'beat');
      if (cue.show) setMessage(cue.show);
    }
  });
  const sayResults = useStable(() => speak(resultsLine(run, words), run.voice, 'beat'));

  useEffect(() => {
    endsAt.current = mono() + run.left * 1000;
    advanceTo(run.left);
  }, [run.left, run.state, run.total, advanceTo]);

  useEffect(() => {
    if (state !== 'running') return;
    const ticker = setInterval(() => advanceTo((endsAt.current - mono()) / 1000), TICK_MS);
    return () => clearInterval(ticker);
  }, [state, advanceTo]);

  useEffect(() => {
    if (state !== 'starred') return;
    play('yay');
    sayResults();
    const again = setTimeout(() => play('yay'), SECOND_YAY_MS);
    return () => clearTimeout(again);
  }, [state, sayResults]);

  return { state, left, message };
}
