import { onClearOffline } from '@/foundation/offline/offline';
import { clearTimers } from './engine/timers';
import { forgetSpeech } from './speech/speech';

/** Has the timers, the voices and the speech clips leave with the household. Later calls do nothing. */
export function startTimers(): void {
  onClearOffline(clearTimers);
  onClearOffline(forgetSpeech);
}
