import type { AlarmSetting } from '@/features/timers/alarms/records';
import type { VoiceId } from '@/kits/speech/records';

/** The answer of GET /v1/tts/phrases: the household's own words that a screen may have to say. */
export interface HouseholdPhrases {
  beat: { text: string; voice?: VoiceId | null }[];
  alarms: Pick<AlarmSetting, 'at' | 'label'>[];
}
