import type { CookingBadge, CookingDish, DishChange } from './records';

export function badgeOf({ id, title, step, steps }: CookingDish): CookingBadge {
  return { id, title, step: Math.min(step + 1, Math.max(1, steps.length)), steps: steps.length };
}

/** The dish as it will be once the server has the change. A clock's start is left to the server. */
export function changed(dish: CookingDish, change: DishChange, now: number): CookingDish {
  const { clock } = dish;
  if ('step' in change) {
    if (change.step === dish.step) return dish;
    return {
      ...dish,
      step: change.step,
      clock: clock && { ...clock, stepAt: new Date(now).toISOString(), extra: 0 },
    };
  }
  if ('addMin' in change)
    return { ...dish, clock: clock && { ...clock, extra: clock.extra + change.addMin * 60 } };
  if ('tick' in change) {
    const { line, on } = change.tick;
    const others = dish.ticked.filter((other) => other !== line);
    return { ...dish, ticked: on ? [...others, line].sort((a, b) => a - b) : others };
  }
  return 'factor' in change ? { ...dish, factor: change.factor } : dish;
}
