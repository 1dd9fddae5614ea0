import { idsIn } from '../entities/entityId';
import type { HaAction } from '../entities/records';
import { idsWithKeys } from '../policy/entityKey';
import type { AnnounceRule } from '../policy/records';

const MAX_MESSAGE = 200;

/** The service calls that say a broadcast on the house's speakers. */
export function announceCalls(
  householdId: string,
  rule: AnnounceRule,
  text: string,
  entityIds: string[],
): HaAction[] {
  const message = text.trim().slice(0, MAX_MESSAGE);
  if (!message || rule.mode === 'none') return [];
  if (rule.mode === 'google')
    return [{ domain: 'notify', service: 'google_assistant_sdk', data: { message } }];

  const speakers = idsWithKeys(householdId, idsIn('media_player', entityIds), rule.speakers);
  const voices = idsIn('tts', entityIds);
  const [voice] = rule.tts ? idsWithKeys(householdId, voices, [rule.tts]) : voices;
  if (!voice || !speakers.length) return [];
  const data = { entity_id: voice, media_player_entity_id: speakers, message, cache: true };
  return [{ domain: 'tts', service: 'speak', data }];
}
