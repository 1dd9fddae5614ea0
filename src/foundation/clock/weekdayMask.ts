// A weekday mask has a bit for each day, from Monday (1) to Sunday (64).

const MONDAY = 1;
export const SATURDAY = 32;
const SUNDAY = 64;
export const WEEKDAYS = 31;
export const WEEKENDS = SATURDAY | SUNDAY;
export const EVERY_DAY = WEEKDAYS | WEEKENDS;

/** Sunday may be given as 0 or as 7. */
export const dayBit = (weekday: number) => 1 << ((weekday + 6) % 7);

/** Each day with its bit. */
export const MASK_DAYS = ['Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat', 'Sun'].map((name, i) => ({
  name,
  bit: 1 << i,
}));

export const dayBefore = (bit: number) => (bit === MONDAY ? SUNDAY : bit >> 1);

export const dayAfter = (bit: number) => (bit === SUNDAY ? MONDAY : bit << 1);
