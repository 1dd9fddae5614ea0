import { expect, test } from 'vitest';
import {
  minutesToNextAlarm,
  readableInk,
  setAlarmList,
  sleepBrightness,
  sunrise,
  sunriseColor,
} from './sunrise';

const onSunday = (time: string) => `2026-05-10T${time}:00+09:00`;

test.each([
  ['06:30', 64, '06:30', 0],
  ['06:30', 64, '06:31', null],
  ['06:30', 0, '06:31', 1439],
  ['00:10', 1, '23:50', 20],
  ['23:55', 1, '23:50', 1445],
  ['00:10', 2, '23:50', null],
])('an alarm at %s on days %i, on Sunday at %s, is %s minutes away', (at, days, time, minutes) => {
  const alarms = [
    { enabled: false, at: time, days: 127 },
    { enabled: true, at, days },
  ];
  expect(minutesToNextAlarm(onSunday(time), alarms, 'Asia/Tokyo')).toBe(minutes);
});

test.each([
  ['06:00', 'rgb(0,0,0)', 0.01],
  ['06:01', 'rgb(9,7,4)', 0.05],
  ['06:15', 'rgb(128,98,60)', 0.5],
  ['06:30', 'rgb(255,196,120)', 1],
  ['06:31', 'rgb(0,0,0)', 0.01],
])('at %s the glow of the nearer alarm is %s', (time, color, brightness) => {
  setAlarmList(
    ['07:30', '06:30'].map((at) => ({ enabled: true, at, days: 127 })),
    'Asia/Tokyo',
  );
  const glow = sunrise(onSunday(time));
  expect([sunriseColor(glow), sleepBrightness(glow)]).toEqual([color, brightness]);
});

test('the time and the date stand out from the glow in each of its minutes', () => {
  const channels = (color: string) =>
    color.startsWith('#')
      ? color.match(/\w\w/g)?.map((hex) => parseInt(hex, 16))
      : color.match(/\d+/g)?.map(Number);
  const light = (color: string) => channels(color)?.reduce((sum, channel) => sum + channel / 3, 0) ?? NaN;

  for (let minute = 0; minute <= 30; minute++) {
    for (const ink of Object.values(readableInk(minute / 30)))
      expect(Math.abs(light(ink) - light(sunriseColor(minute / 30))), `minute ${minute}`).toBeGreaterThan(40);
  }
});
