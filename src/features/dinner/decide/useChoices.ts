import { useState } from 'react';
import { remember, remembered, rememberMeal, spinMeal, type DinnerMemory } from '../kit/memory';
import type { Meal } from '../recipes/records';
import { SPIN_GAMES, type Mode, type SpinGame } from './records';

export type Choices = ReturnType<typeof useChoices>;

/** What the family decides about, and how. Most of it is remembered for the next visit. */
export function useChoices(firstPlanDay: string | undefined) {
  const [memory, setMemory] = useState(() => ({ ...remembered() }));
  const [planDay, setPlanDay] = useState(firstPlanDay);
  const [meal, setMeal] = useState<Meal>(() => (firstPlanDay ? 'dinner' : spinMeal()));
  const { mode, off } = memory;

  function change(patch: Partial<DinnerMemory>) {
    remember(patch);
    setMemory((before) => ({ ...before, ...patch }));
  }

  return {
    mode,
    meal,
    planDay,
    game: SPIN_GAMES.find(({ key }) => key === memory.game)?.key ?? 'wheel',
    /** The ids that are left out in this mode, whatever the meal. */
    off: off[mode],
    setMode: (next: Mode) => change({ mode: next }),
    setGame: (game: SpinGame) => change({ game }),
    setOff: (ids: string[]) => change({ off: { ...off, [mode]: ids } }),
    cancelPlanDay: () => setPlanDay(undefined),
    setMeal(next: Meal) {
      setMeal(next);
      // A meal chosen for another day is not remembered as the current meal.
      if (!planDay) rememberMeal(next);
    },
  };
}
