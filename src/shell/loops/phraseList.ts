import { BEAT_LINES } from '@/features/timers/beat/phrases';
import type { PhraseItem } from '@/kits/speech/records';
import { FOCUS_LINES, timerDoneLine } from '@/kits/timers/timerLines';
import { alarmLine } from './alarmLoop';
import type { HouseholdPhrases } from './records';

/** All that a kitchen screen should be able to say without the internet. */
export function phraseList({ beat, alarms }: HouseholdPhrases, timerNames: string[]): PhraseItem[] {
  const timerLines = [...FOCUS_LINES, ...timerNames.map(timerDoneLine), ...alarms.map(alarmLine)];
  return [
    ...BEAT_LINES().map((text): PhraseItem => ({ text, use: 'beat' })),
    ...beat.map(({ text, voice }): PhraseItem => ({ text, use: 'beat', voice })),
    ...timerLines.map((text): PhraseItem => ({ text, use: 'timers' })),
  ];
}
