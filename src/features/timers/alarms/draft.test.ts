import { expect, test } from 'vitest';
import { alarmDetails, daysText } from './alarmWords';
import { bodyOf, draftOf, NEW_ALARM, switched, wrapHour, wrapMinute } from './draft';

test.each([
  [0, 'Once'],
  [31, 'Weekdays'],
  [96, 'Weekends'],
  [127, 'Every day'],
  [65, 'Mon Sun'],
  [62, 'Tue Wed Thu Fri Sat'],
])('the days %i read %s', (mask, text) => {
  expect(daysText(mask)).toBe(text);
});

test('a new alarm is saved as seven on weekdays, its label trimmed', () => {
  expect(bodyOf({ ...draftOf(NEW_ALARM), label: '  ' })).toEqual({
    at: '07:00',
    days: 31,
    label: '',
    volume: 2,
    snoozeMin: 9,
    enabled: true,
    sound: 'chime',
  });
});

test('an unknown sound is shown and edited as the chime, but survives the on and off switch', () => {
  const alarm = { ...NEW_ALARM, sound: 'gong' };
  expect(alarmDetails(alarm)).toBe('Weekdays · medium · 🔔 Chime');
  expect(draftOf(alarm).sound).toBe('chime');
  expect(switched(alarm)).toMatchObject({ enabled: false, sound: 'gong' });
});

test.each([null, undefined])(
  'an alarm whose name and loudness are %s can be changed and switched',
  (none) => {
    const alarm = { ...NEW_ALARM, label: none, volume: none, snoozeMin: none };
    const usual = { label: '', volume: 2, snoozeMin: 9 };
    expect(bodyOf(draftOf(alarm))).toMatchObject(usual);
    expect(switched(alarm)).toMatchObject(usual);
  },
);

test('hours and minutes wrap round', () => {
  expect([-1, 24, 35].map(wrapHour)).toEqual([23, 0, 11]);
  expect([-2, 60, 63].map(wrapMinute)).toEqual([58, 0, 3]);
});
