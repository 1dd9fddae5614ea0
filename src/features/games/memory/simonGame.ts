import { createStore } from 'zustand/vanilla';
import type { Later } from '@/foundation/ui/hooks/useLater';

const PAUSE_MS = 600;
const LEAD_IN_MS = 700;
const DARK_MS = 80;
const PRESS_LIT_MS = 220;
const END_MS = 500;

/** The time from one light to the next, which shrinks as the sequence grows. */
const stepMs = (length: number) => Math.max(250, 600 - 25 * length);

/** The longest sequence that anybody has repeated since the app started. */
let best = 0;

interface Ports {
  later: Later;
  nextPad: () => number;
  onEnd: (level: number, best: number) => void;
}

export function createSimon({ later, nextPad, onEnd }: Ports) {
  const shown = createStore<{ status: string; lit: number | null }>(() => ({
    status: `Best: ${best}`,
    lit: null,
  }));
  const sequence: number[] = [];
  let position = 0;
  let locked = true;
  let flashes = 0;

  function flash(pad: number, ms: number) {
    const mine = ++flashes;
    shown.setState({ lit: pad });
    // A quick player has lit the next pad before this one goes dark.
    later(() => mine === flashes && shown.setState({ lit: null }), ms);
  }

  function showLonger() {
    sequence.push(nextPad());
    position = 0;
    shown.setState({ status: `Watch… (${sequence.length})` });
    const step = stepMs(sequence.length);
    sequence.forEach((pad, i) => later(() => flash(pad, step - DARK_MS), LEAD_IN_MS + i * step));
    later(handOver, LEAD_IN_MS + sequence.length * step);
  }

  function handOver() {
    locked = false;
    shown.setState({ status: 'Your turn!' });
  }

  function nextRound() {
    locked = true;
    later(showLonger, PAUSE_MS);
  }

  function lose() {
    locked = true;
    const level = sequence.length - 1;
    best = Math.max(best, level);
    later(() => onEnd(level, best), END_MS);
  }

  function press(pad: number) {
    if (locked) return;
    flash(pad, PRESS_LIT_MS);
    if (pad !== sequence[position]) lose();
    else if (++position === sequence.length) nextRound();
  }

  return { shown, begin: nextRound, press };
}
