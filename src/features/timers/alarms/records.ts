import type { NightMode } from '@/foundation/session/records';

/** A family alarm. The kitchen screens ring it. */
export interface AlarmSetting {
  id: string;
  enabled: boolean;
  /** "HH:MM" in the family's zone. */
  at: string;
  /** Weekday mask: Monday 1 to Sunday 64; 0 rings once. */
  days: number;
  label?: string | null;
  /** A key of `VOLUMES`. */
  volume?: number | null;
  snoozeMin?: number | null;
  /** A key of `ALARM_SOUNDS`; anything else rings the chime. */
  sound?: string | null;
}

export interface AlarmBody extends Omit<AlarmSetting, 'id'> {
  label: string;
  volume: number;
  snoozeMin: number;
}

/** The answer of GET /v1/alarms. */
export interface AlarmList {
  alarms: AlarmSetting[];
  night?: NightMode | null;
  tz: string;
}
