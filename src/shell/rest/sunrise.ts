import type { AlarmSetting } from '@/features/timers/alarms/records';
import { now } from '@/foundation/clock/clock';
import { familyNow } from '@/foundation/clock/familyNow';
import type { Moment } from '@/foundation/clock/familyTime';
import { minuteOfDay } from '@/foundation/clock/timeOfDay';
import { DAY_MINUTES } from '@/foundation/clock/units';
import { dayAfter } from '@/foundation/clock/weekdayMask';
import { DEFAULT_ZONE } from '@/foundation/session/zone';

type Alarm = Pick<AlarmSetting, 'enabled' | 'at' | 'days'>;

const GLOW_MINUTES = 30;

let kept: { alarms: Alarm[]; zone: string } = { alarms: [], zone: DEFAULT_ZONE };

/** The alarms that the glow leads up to. */
export function setAlarmList(alarms: Alarm[], zone: string): void {
  kept = { alarms, zone };
}

/** Looks at today and tomorrow only. */
export function minutesToNextAlarm(
  at: Moment = now(),
  alarms = kept.alarms,
  zone = kept.zone,
): number | null {
  const { hm, bit } = familyNow(zone, at);
  const waits = alarms.flatMap(({ enabled, at: time, days }) => {
    const ringsOn = (day: number) => enabled && (days === 0 || !!(days & day));
    const wait = minuteOfDay(time) - minuteOfDay(hm);
    if (wait >= 0 && ringsOn(bit)) return [wait];
    return ringsOn(dayAfter(bit)) ? [wait + DAY_MINUTES] : [];
  });
  return waits.length > 0 ? Math.min(...waits) : null;
}

/** From 0, half an hour before an alarm, to 1 in its minute. */
export function sunrise(at: Moment = now()): number {
  const minutes = minutesToNextAlarm(at) ?? Infinity;
  return Math.max(0, (GLOW_MINUTES - minutes) / GLOW_MINUTES);
}

/** Black at 0. */
export function sunriseColor(level: number): string {
  return `rgb(${[255, 196, 120].map((full) => Math.round(full * level)).join(',')})`;
}

export function sunriseInk(level: number): { time: string; date: string } {
  return level > 0.4 ? { time: '#5A3418', date: '#6B4422' } : { time: '#6E5A48', date: '#4A3D31' };
}

/** Midway through the sunrise the usual inks match the glow, so the clock takes a lighter colour there. */
export function readableInk(level: number): { time: string; date: string } {
  if (level <= 0.1 || level >= 0.6) return sunriseInk(level);
  const lighter = sunriseColor(Math.min(1, level + 0.45));
  return { time: lighter, date: lighter };
}

/** The brightness of a sleeping screen. */
export const sleepBrightness = (level: number): number => (level === 0 ? 0.01 : Math.max(0.05, level));
