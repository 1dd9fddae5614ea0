import fc from 'fast-check';
import OpeningHours from 'opening_hours';
import { expect, test } from 'vitest';
import { twoDigits } from '@/foundation/clock/familyTime';
import { hoursLine, hoursToday, openNow } from './openingHours';

const DAYS = ['Mo', 'Tu', 'We', 'Th', 'Fr', 'Sa', 'Su'];

/** "Mo 10:00" in a week of May 2026. With no family zone set, hours are read on the device's clock. */
function moment(when: string): Date {
  const [day = '', hour, minute] = when.split(/[ :]/);
  return new Date(2026, 4, 11 + DAYS.indexOf(day), Number(hour), Number(minute));
}

const OFFICE = 'Mo-Fr 09:00-17:00; Sa 10:00-14:00; Su off';

test.each([
  [OFFICE, 'Mo 10:00', true],
  [OFFICE, 'Mo 08:59', false],
  [OFFICE, 'Mo 17:00', false],
  [OFFICE, 'Su 12:00', false],
  ['Mo-Fr 09:00-17:00', 'Sa 10:00', null],
  [' 24/7 ', 'Tu 03:00', true],
  ['24/7; Mo off', 'Mo 03:00', false],
  ['24/7; Mo off', 'Tu 03:00', null],
  ['Fr-Sa 18:00-02:00', 'Sa 01:00', true],
  ['Fr-Sa 18:00-02:00', 'Su 01:00', true],
  ['Fr-Sa 18:00-02:00', 'Su 02:00', null],
  ['Fr-Sa 18:00-02:00; Su off', 'Su 01:00', false],
  ['Su off; Fr-Sa 18:00-02:00', 'Su 01:00', true],
  ['11:00-14:00, 17:00-22:00', 'We 15:00', false],
  ['11:00-14:00, 17:00-22:00', 'We 18:00', true],
  ['Mo-Fr 09:00-17:00; We off', 'We 10:00', false],
  ['We off; Mo-Fr 09:00-17:00', 'We 10:00', true],
  ['Mo-Fr 10:00-14:00; Mo-Fr 12:00-20:00', 'Mo 15:00', true],
  ['Mo-Fr 10:00-20:00; Mo-Fr 12:00-14:00', 'Mo 15:00', true],
  ['Mo Tu 10:00-12:00', 'Mo 11:00', null],
  ['Mo, Tu 10:00-12:00', 'Tu 11:00', true],
  ['mo-fr 09:00-17:00', 'Mo 10:00', null],
  ['Mo-Fr 9:00-17:00', 'Mo 09:00', true],
  ['Mo-Fr 17:00+', 'Mo 18:00', null],
  ['Mo-Su 00:00-00:00', 'Th 04:00', true],
  ['Mo-Su 08:00-24:00', 'Th 23:59', true],
  ['Mo-Su 08:00-24:00', 'Th 00:00', false],
  ['Fr-Mo 10:00-16:00', 'Mo 11:00', true],
  ['Fr-Mo 10:00-16:00', 'Tu 11:00', null],
  ['Mo 18:00-26:00', 'Tu 01:00', true],
  ['Mo 22:00-02:00; Tu off', 'Tu 01:00', false],
  ['Mo-Fr closed', 'Mo 10:00', false],
  ['Mo-Fr Closed', 'Mo 10:00', null],
  ['PH off', 'Mo 10:00', null],
  ['', 'Mo 10:00', null],
])('“%s” on %s is %s', (hours, when, open) => {
  expect(openNow(hours, moment(when))).toBe(open);
});

test('the label is empty when the hours don’t tell', () => {
  const labels = ['Mo 10:00', 'Mo 20:00', 'Tu 10:00'].map((when) =>
    hoursToday('Mo 9:00-17:00', moment(when)),
  );
  expect(labels).toEqual(['Open now', 'Closed now', '']);
});

test('a line of hours can end after a comma or a dot, but not within a range', () => {
  expect(hoursLine('Su 11:30-14:30, 17:00-22:00; Mo off')).toBe(
    'Su\u00a011:30-\u206014:30, 17:00-\u206022:00 · Mo\u00a0off',
  );
});

const time = (quarter: number) => `${twoDigits(Math.floor(quarter / 4))}:${twoDigits((quarter % 4) * 15)}`;

/** One or two ranges within a day. */
const ranges = fc.uniqueArray(fc.integer({ min: 0, max: 96 }), { minLength: 2, maxLength: 4 }).map((ends) => {
  const times = ends.sort((a, b) => a - b).map(time);
  return (times.length === 4 ? [times.slice(0, 2), times.slice(2)] : [times.slice(0, 2)])
    .map((range) => range.join('-'))
    .join(',');
});

const runOfDays = fc.record({
  length: fc.integer({ min: 1, max: 4 }),
  listed: fc.boolean(),
  times: fc.oneof(ranges, ranges, fc.constantFrom('off', 'closed', null)),
});

/** Walks the week once from any day, so that no day is named twice. Days without times are left unnamed. */
const texts = fc
  .tuple(fc.nat(6), fc.array(runOfDays, { minLength: 1, maxLength: 5 }))
  .map(([firstDay, runs]) => {
    const week = [...DAYS.slice(firstDay), ...DAYS.slice(0, firstDay)];
    const rules = runs.flatMap(({ length, listed, times }) => {
      const days = week.splice(0, length);
      if (days.length === 0 || !times) return [];
      return `${listed || days.length === 1 ? days.join(',') : `${days[0]}-${days.at(-1)}`} ${times}`;
    });
    return rules.join('; ');
  })
  .filter(Boolean);

test('it agrees with the full notation where no day is named twice and no range passes midnight', () => {
  fc.assert(
    fc.property(texts, (hours) => {
      const reference = new OpeningHours(hours);
      for (const day of DAYS) {
        const moments = Array.from({ length: 96 }, (_, quarter) => moment(`${day} ${time(quarter)}`));
        expect(moments.map((at) => openNow(hours, at) ?? false)).toEqual(
          moments.map((at) => reference.getState(at)),
        );
      }
    }),
  );
});
