import { expect, test } from 'vitest';
import { asOfNow } from '@/foundation/offline/dayRule';
import { BIRTHDAY_DAY, BIRTHDAYS } from './offline';
import type { BirthdaysInfo } from './records';

test('offline, somebody whose birthday has passed is still there, with their next one', () => {
  const entry = (name: string, month: number, day: number, days: number, turns?: number) =>
    ({ key: name, kind: 'member', name, month, day, year: null, days, turns }) as const;
  const birthdays = [entry('Theo', 3, 10, 0, 9), entry('Ivy', 3, 14, 4, 6), entry('Jo', 2, 29, 355)];
  const saved = { today: '2026-03-10', birthdays, canEdit: true, remind: [] };
  const now = Date.parse('2026-03-12T12:00:00Z');
  const shown = asOfNow(saved, { path: BIRTHDAYS, now }, [BIRTHDAY_DAY]) as BirthdaysInfo;
  expect(shown.birthdays.map(({ name, days, turns }) => [name, days, turns])).toEqual([
    ['Ivy', 2, 6],
    ['Jo', 353, undefined],
    ['Theo', 363, 10],
  ]);
});
