import { nextDay } from '@/foundation/clock/days';
import { twoDigits } from '@/foundation/clock/familyTime';
import type { BirthDate } from './records';

/** Any leap year, so that 29 February is a day. */
const LEAP_YEAR = 2000;

/** The day on which a birthday next comes round. */
export const nextBirthday = ({ month, day }: BirthDate, today: string): string =>
  nextDay(`${LEAP_YEAR}-${twoDigits(month)}-${twoDigits(day)}`, true, today);
