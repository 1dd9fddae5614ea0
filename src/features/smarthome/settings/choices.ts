import type { HaState } from '../entities/records';
import { DEFAULT_ANNOUNCE, DEFAULT_DOORBELL, type FamilyChoices, type HaPolicy } from '../policy/records';
import { textOf } from '../values';

export function choicesOf(policy: HaPolicy): FamilyChoices {
  const { kidControls, kidCameras, screenCameras } = policy;
  const doorbell = { ...DEFAULT_DOORBELL, ...policy.doorbell };
  return {
    kidControls,
    kidCameras,
    screenCameras,
    doorbell,
    announce: { ...DEFAULT_ANNOUNCE, ...policy.announce },
  };
}

const DOOR_WORDS = /door|bell|chime|ring|person|motion|camera|occupancy/i;

/** Whether the entity is worth offering as something that rings the doorbell. */
export function couldRing({ entity_id, attributes }: HaState): boolean {
  const about = JSON.stringify(attributes.event_types ?? []) + textOf(attributes.device_class) + entity_id;
  return /^(event|binary_sensor)\./.test(entity_id) && DOOR_WORDS.test(about);
}

export function friendlyName({ entity_id, attributes }: HaState): string {
  return textOf(attributes.friendly_name) || entity_id;
}
