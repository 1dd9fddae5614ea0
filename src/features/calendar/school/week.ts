import { weekday } from '@/foundation/clock/days';
import { addDays } from '../kit/days';

/** School weeks run from Monday to Sunday. */
export const mondayOf = (day: string): string => addDays(day, -((weekday(day) + 6) % 7));

export const isWeekend = (day: string): boolean => weekday(day) % 6 === 0;

/** The week to open on: at the weekend, the coming one. */
export const firstMonday = (today: string): string => addDays(mondayOf(today), isWeekend(today) ? 7 : 0);
