import { useState } from 'react';
import type { Zone } from '@/foundation/clock/familyTime';
import { usePoll } from '@/foundation/ui/hooks/usePoll';
import { todayIn } from '../kit/todayIn';

const CHECK_MS = 60_000;

/** Today, with a redraw when it becomes another day: a screen that is left open may get no other. */
export function useTodayIn(zone: Zone): string {
  const today = todayIn(zone);
  const [, noteDay] = useState(today);
  usePoll(() => noteDay(todayIn(zone)), CHECK_MS);
  return today;
}
