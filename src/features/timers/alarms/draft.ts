import { twoDigits } from '@/foundation/clock/familyTime';
import { hourAndMinute } from '@/foundation/clock/timeOfDay';
import { WEEKDAYS } from '@/foundation/clock/weekdayMask';
import { alarmSoundKey, type AlarmSoundKey } from '@/kits/speech/soundNames';
import { SNOOZE_MIN } from '@/kits/timers/timersEngine';
import type { AlarmBody, AlarmSetting } from './records';

const MEDIUM = 2;

/** An alarm in the editor. A new one has an empty `id`. */
export interface AlarmDraft extends Omit<AlarmBody, 'at'> {
  id: string;
  h: number;
  m: number;
  sound: AlarmSoundKey;
}

export const NEW_ALARM: AlarmSetting = { id: '', at: '07:00', days: WEEKDAYS, enabled: true };

export function draftOf(alarm: AlarmSetting): AlarmDraft {
  const { at, ...saved } = savedBody(alarm);
  const [h, m] = hourAndMinute(at);
  return { ...saved, id: alarm.id, h, m, sound: alarmSoundKey(saved.sound) };
}

export function bodyOf({ h, m, days, label, volume, snoozeMin, enabled, sound }: AlarmDraft): AlarmBody {
  return {
    at: `${twoDigits(h)}:${twoDigits(m)}`,
    days,
    label: label.trim(),
    volume,
    snoozeMin,
    enabled,
    sound,
  };
}

/** An alarm as it is sent back. A sound that this app doesn't know goes back as it came. */
export function savedBody({ at, days, label, volume, snoozeMin, enabled, sound }: AlarmSetting): AlarmBody {
  return {
    at,
    days,
    label: label ?? '',
    volume: volume ?? MEDIUM,
    snoozeMin: snoozeMin ?? SNOOZE_MIN,
    enabled,
    // It is there even without a value, so that a sound from another phone is kept.
    sound: sound || undefined,
  };
}

/** The alarm switched on or off. */
export const switched = (alarm: AlarmSetting): AlarmBody => ({
  ...savedBody(alarm),
  enabled: !alarm.enabled,
});

export const wrapHour = (h: number) => (h + 24) % 24;

/** The minutes wrap around without changing the hour. */
export const wrapMinute = (m: number) => (m + 60) % 60;
