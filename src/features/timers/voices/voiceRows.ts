import type { VoiceKey } from './records';

export interface VoiceRow {
  key: VoiceKey;
  label: string;
  sample: string;
  /** The label for "no voice of its own", on rows that may follow the family voice. */
  none?: string;
}

export const FAMILY_SAMPLE = 'Hello! Dinner is ready.';
const none = 'Same as the family voice';

export const VOICE_ROWS: VoiceRow[] = [
  { key: 'default', label: 'Family voice (everything else)', sample: FAMILY_SAMPLE },
  {
    key: 'beat',
    label: '⏱️ Beat the Clock',
    sample: 'Ready, set, go! Clean Sweep! You have five minutes.',
    none,
  },
  { key: 'timers', label: '⏲️ Timers and alarms', sample: 'Pasta timer is done!', none },
  {
    key: 'calendar',
    label: '📅 Calendar reminders',
    sample: 'Reminder: soccer practice, in 15 minutes.',
    none,
  },
  { key: 'say', label: '📣 “Say this” from a phone', sample: 'Dinner is ready! Come wash your hands.', none },
  { key: 'fallback', label: '🤝 Backup voice', sample: 'This is the backup voice.' },
];

export const VOICE_SPEEDS = [0.75, 0.85, 0.9, 1, 1.1, 1.25];
