import { dayLabel } from '../kit/days';
import type { Meal } from '../recipes/records';
import { weekFrom } from '../week/weekDays';
import type { MealPlanEntry } from '../week/records';

interface PlanDay {
  day: string;
  long: string;
  short: string;
  /** What the day has for this meal already. */
  titles: string[];
}

export function planDays(plan: MealPlanEntry[], meal: Meal, today: string): PlanDay[] {
  return weekFrom(today, plan).map(({ day, entries }) => ({
    day,
    long: dayLabel(day, today),
    short: dayLabel(day, today, true),
    titles: entries.filter((entry) => entry.meal === meal).map(({ title }) => title),
  }));
}

/** The line under the day buttons. `waiting` is a planned day that was tapped once. */
export function planDaysNote(days: PlanDay[], waiting: string | undefined): string {
  const asked = days.find(({ day }) => day === waiting);
  if (asked)
    return `${asked.long} already has ${asked.titles.join(' and ')}. Tap ${asked.short} again to add this too.`;
  const planned = days.filter(({ titles }) => titles.length > 0);
  if (planned.length === 0) return '';
  return `✓ = planned: ${planned.map(({ short, titles }) => `${short} ${titles.join(', ')}`).join(' · ')}`;
}
