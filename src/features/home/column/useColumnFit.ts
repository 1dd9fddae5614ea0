import { useEffect, useState } from 'react';
import { useStable } from '@/foundation/ui/hooks/useStable';
import { useTimeout } from '@/foundation/ui/hooks/useTimeout';
import { LOOSE, nextFit, type Fit, type Room } from './fit';

/** One layout is reported in several pieces. A pass waits for them all. */
const GATHER_MS = 30;
const SETTLE_MS = 200;
const SHOW_ANYWAY_MS = 1500;

/** The last fit for each window layout, so that a reopened column starts already fitted. */
const settledFits = new Map<string, Fit>();

const startFor = (space: string) => ({ space, fit: settledFits.get(space) ?? LOOSE });

interface Measures extends Omit<Room, 'full'> {
  /** Null while the chips are being measured. */
  full: number | null;
  /** Whether the day's data is there, so that a fit is worth remembering. */
  ready: boolean;
}

/**
 * Fits the wide column step by step, one step for each new layout. It is `visible` once it has come to rest. With `tight`
 * at 1 the weather goes without its hours, and at 2 without its card.
 */
export function useColumnFit(
  space: string,
  { column, notes, box, full, baseSize, hasWeather, ready }: Measures,
) {
  const [state, setState] = useState(() => startFor(space));
  const [visible, setVisible] = useState(() => settledFits.has(space));
  if (state.space !== space) setState(startFor(space));

  const step = useStable((room: Room) => {
    const fit = nextFit(state.fit, room);
    if (fit) setState({ space, fit });
    return !!fit;
  });
  const settle = useStable(() => {
    settledFits.set(space, state.fit);
    setVisible(true);
  });

  useEffect(() => {
    if (column === 0 || full === null) return;
    let timer = setTimeout(() => {
      const moved = step({ column, notes, box, full, baseSize, hasWeather });
      if (!moved && ready) timer = setTimeout(settle, SETTLE_MS - GATHER_MS);
    }, GATHER_MS);
    return () => clearTimeout(timer);
  }, [column, notes, box, full, baseSize, hasWeather, ready, step, settle]);

  useTimeout(() => setVisible(true), SHOW_ANYWAY_MS);

  const { cut, gaveWay } = state.fit;
  return { cut, tight: gaveWay.length, visible };
}
