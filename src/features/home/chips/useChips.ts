import { useScreenNow } from '@/features/bank/time/useScreenNow';
import { useCooking } from '@/features/dinner/cooking/cookingNow';
import type { MeRecord } from '@/foundation/session/records';
import { useTimers } from '@/kits/timers/timers';
import type { HomeData } from '../today/useToday';
import type { ChipLists } from './chip';
import { chipsFor, computerChips } from './chipsFor';

/** The day's chips together with those of what is going on right now. */
export function useChips(me: MeRecord, { today, hiddenLayers }: HomeData, now: number): ChipLists {
  const timers = useTimers();
  const cooking = useCooking(!!me.features.dinner) ?? today?.cooking;
  const computer = computerChips(
    useScreenNow(!!me.features.screen_time && (me.shared || me.role !== 'grownup')),
  );
  if (!today) return { cal: [], small: computer };

  const { cal, small } = chipsFor({ ...today, cooking }, me, hiddenLayers, now, timers);
  return { cal, small: [...computer, ...small] };
}
