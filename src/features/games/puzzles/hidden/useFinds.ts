import { useLater } from '@/foundation/ui/hooks/useLater';
import { useGameState } from '../../kit/useGameState';
import type { Point } from '../kit/grid';
import { firstHit, type Circle } from './scatter';

const WIN_MS = 600;

/** The circles that have been tapped, by their place in the list. A tap that misses costs nothing. */
export function useFinds(circles: readonly Circle[], onAllFound: () => void) {
  const later = useLater();
  const [{ found }, finds] = useGameState(() => ({ found: [] as number[] }));

  function tap(point: Point) {
    const before = finds.getState().found;
    const hit = firstHit(circles, before, point);
    if (hit < 0) return;
    finds.setState({ found: [...before, hit] });
    if (before.length + 1 === circles.length) later(onAllFound, WIN_MS);
  }

  return { found, tap };
}
