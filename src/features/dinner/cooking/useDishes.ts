import { useEffect } from 'react';
import { now } from '@/foundation/clock/clock';
import { useAttempts } from '@/foundation/ui/hooks/useAttempts';
import { useLoad } from '@/foundation/ui/hooks/useLoad';
import { useStable } from '@/foundation/ui/hooks/useStable';
import { orToast, toast } from '../kit/toast';
import { changeDish, endDish, loadDishes, planStep } from './calls';
import { cookingSeen } from './cookingNow';
import { badgeOf, changed } from './dishRules';
import { minLabel } from './lengths';
import type { CookingDish, DishChange } from './records';

const POLL_MS = 5000;

/** The dishes being cooked, kept in step with the server. This device's own changes show at once. */
export function useDishes() {
  const loaded = useLoad('cooking', loadDishes, { pollMs: POLL_MS, forEveryone: true });
  const dishes = loaded.data;
  const beginChange = useAttempts();

  useEffect(() => {
    if (dishes) cookingSeen(dishes.map(badgeOf));
  }, [dishes]);

  /** Also drops the answer of any poll that is under way. */
  const revise = useStable((id: string, revised: (dish: CookingDish) => CookingDish) =>
    loaded.edit((list) => list.map((dish) => (dish.id === id ? revised(dish) : dish))),
  );

  /** Shows the dish from the server's answer, unless a newer change has been sent since. */
  async function adopt(request: Promise<{ dish: CookingDish }>) {
    const isNewest = beginChange();
    const { dish } = await request;
    if (isNewest()) revise(dish.id, () => dish);
  }

  async function change(id: string, what: DishChange) {
    revise(id, (dish) => changed(dish, what, now()));
    if (!(await orToast(() => adopt(changeDish(id, what))))) await loaded.reload();
  }

  const plan = (id: string, step: number, minutes: number | null) =>
    orToast(async () => {
      await adopt(planStep(id, step, minutes));
      toast(
        minutes === null
          ? 'Back to the usual time'
          : `Step ${step + 1}: ${minLabel(minutes * 60)} from now on`,
      );
    });

  /** `ended` is called together with the change of the list, so that no other dish shows in between. */
  const end = (id: string, how: 'done' | 'stopped', ended: () => void) =>
    orToast(async () => {
      beginChange();
      loaded.set((await endDish(id, how)).dishes);
      ended();
    });

  return { dishes, error: loaded.error, change, plan, end };
}
