import { EVERY_DAY, MASK_DAYS, WEEKDAYS, WEEKENDS } from '@/foundation/clock/weekdayMask';
import { dotted } from '@/foundation/words';
import { ALARM_SOUNDS, alarmSoundKey } from '@/kits/speech/soundNames';
import type { AlarmSetting } from './records';

const NAMED_MASKS: Record<number, string> = {
  0: 'Once',
  [WEEKDAYS]: 'Weekdays',
  [WEEKENDS]: 'Weekends',
  [EVERY_DAY]: 'Every day',
};
const LOUDNESS: Record<number, string> = { 1: 'soft', 2: 'medium', 3: 'loud' };

export function daysText(mask: number): string {
  const picked = MASK_DAYS.filter(({ bit }) => mask & bit);
  return NAMED_MASKS[mask] ?? picked.map(({ name }) => name).join(' ');
}

/** "Weekdays · medium · 🔔 Chime". */
export function alarmDetails({ days, volume, sound }: AlarmSetting): string {
  const loudness = (volume && LOUDNESS[volume]) || 'medium';
  return dotted(daysText(days), loudness, ALARM_SOUNDS[alarmSoundKey(sound)].label);
}
