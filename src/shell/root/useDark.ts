import { useEffect, useReducer } from 'react';
import { onClockJump } from '@/foundation/clock/clock';
import type { MeRecord } from '@/foundation/session/records';
import { usePoll } from '@/foundation/ui/hooks/usePoll';
import { isNightNow } from '../rest/night';

const CHECK_MS = 60_000;

/** Whether the screens are to be dark: always, never, or during the household's night hours. */
export function useDark(me: MeRecord | null): boolean {
  const byNight = me?.display?.dark === 'night';
  const dark = byNight ? isNightNow(me) : me?.display?.dark === 'on';
  const [, redraw] = useReducer((count: number) => count + 1, 0);

  usePoll(() => isNightNow(me) !== dark && redraw(), CHECK_MS, { on: byNight });
  useEffect(() => (byNight ? onClockJump(redraw) : undefined), [byNight]);
  return dark;
}
