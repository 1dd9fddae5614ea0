import type { BirthdayEntry, BirthdaysInfo } from '@/features/calendar/birthdays/records';
import type { FamilyClockParts } from '@/foundation/clock/familyTime';
import { parseTexts } from '@/foundation/json';
import type { BrowserStorage } from '@/native/browserStorage.types';
import { firstName } from './chips';

const STORED_KEY = 'orvo.bdayparty';
const MOST_STORED = 50;
const FIRST_HOUR = 8;

type Birthdays = Pick<BirthdaysInfo, 'birthdays' | 'today'>;

export function greeting(entry: BirthdayEntry): string {
  const wish = `Happy birthday, ${firstName(entry)}!`;
  return entry.turns ? `${wish} You’re ${entry.turns} today!` : wish;
}

/** Throws each of the family's birthdays one party. */
export function createParties(storage: BrowserStorage) {
  const thrown = new Set<string>();

  const stored = () => parseTexts(storage.get(STORED_KEY));

  /** Whose party is due, if anybody's. From then on it counts as thrown. */
  return function takeParty(
    { today, birthdays }: Birthdays,
    clock: Pick<FamilyClockParts, 'hour' | 'ymd'>,
  ): BirthdayEntry | undefined {
    // Offline, the list may be a saved one of an earlier day.
    if (clock.hour < FIRST_HOUR || clock.ymd !== today) return undefined;
    const before = stored();
    const keyOf = ({ key }: BirthdayEntry) => `${today}:${key}`;
    const isNew = (key: string) => !thrown.has(key) && !before.includes(key);
    const due = birthdays.find((entry) => entry.days === 0 && entry.kind !== 'friend' && isNew(keyOf(entry)));
    if (!due) return undefined;
    thrown.add(keyOf(due));
    storage.set(STORED_KEY, JSON.stringify([...before, keyOf(due)].slice(-MOST_STORED)));
    return due;
  };
}
