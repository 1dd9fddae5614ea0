import { fmtYmd } from '@/foundation/clock/days';
import { type FormatOptions } from '@/foundation/clock/familyTime';
import { localeNow } from '@/foundation/language/t';

const namer = (options: FormatOptions) => (day: string) => fmtYmd(day, options, localeNow()) || day;

/** "Sunday, December 20". */
export const longDay = namer({ weekday: 'long', month: 'long', day: 'numeric' });
/** "Sun". */
export const shortWeekday = namer({ weekday: 'short' });
/** "December 2026". */
export const monthName = namer({ month: 'long', year: 'numeric' });
/** "Dec". */
export const monthShort = namer({ month: 'short' });
