export type SoundName =
  | 'chime'
  | 'tick'
  | 'go'
  | 'yay'
  | 'timesup'
  | 'siren'
  | 'bus'
  | 'alarm-bells'
  | 'alarm-birds'
  | 'alarm-beeps'
  | 'alarm-harp'
  | 'alarm-marimba'
  | 'alarm-rise';

export interface AlarmSound {
  label: string;
  file: SoundName;
  /** The ring plays the file again after this many milliseconds. */
  every: number;
}

/** The ring sounds, in the order in which screens list them. */
export const ALARM_SOUNDS = {
  chime: { label: '🔔 Chime', file: 'chime', every: 1500 },
  bells: { label: '🛎️ Bells', file: 'alarm-bells', every: 2800 },
  birds: { label: '🐦 Birds', file: 'alarm-birds', every: 2600 },
  beeps: { label: '⏰ Beeps', file: 'alarm-beeps', every: 1300 },
  harp: { label: '🎵 Harp', file: 'alarm-harp', every: 3000 },
  marimba: { label: '🎶 Marimba', file: 'alarm-marimba', every: 2600 },
  rise: { label: '🌅 Rise and shine', file: 'alarm-rise', every: 2400 },
} as const satisfies Record<string, AlarmSound>;

export type AlarmSoundKey = keyof typeof ALARM_SOUNDS;

export function isAlarmSound(value: unknown): value is AlarmSoundKey {
  return typeof value === 'string' && Object.hasOwn(ALARM_SOUNDS, value);
}

export const ALARM_SOUND_KEYS = Object.keys(ALARM_SOUNDS).filter(isAlarmSound);

/** A missing or unknown sound is the chime. */
export function alarmSoundKey(sound: unknown): AlarmSoundKey {
  return isAlarmSound(sound) ? sound : 'chime';
}

/** The player's volume for soft (1), medium (2) and loud (3). */
export const VOLUMES: Readonly<Record<number, number>> = { 1: 0.35, 2: 0.7, 3: 1 };

/** An alarm whose loudness is unknown rings at medium. */
export function alarmVolume(loudness: number): number {
  return VOLUMES[loudness] ?? 0.7;
}
