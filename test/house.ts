import { onTestFinished } from 'vitest';
import { itemOf } from '@/features/smarthome/entities/items';
import type { HaAttributes, HaItem, HaState, HaStates } from '@/features/smarthome/entities/records';
import { startHouse, type House } from '../dev-server/house/house';

/** A pretend house that closes when the test ends. */
export async function testHouse(now?: () => number): Promise<House> {
  const house = await startHouse({ now });
  onTestFinished(house.close);
  return house;
}

export function entity(entity_id: string, state = 'off', attributes: HaAttributes = {}): HaState {
  return { entity_id, state, attributes, last_changed: '', last_updated: '' };
}

export const statesOf = (...all: HaState[]) =>
  new Map(all.map((one) => [one.entity_id, one])) satisfies HaStates;

export function item(...args: Parameters<typeof entity>): HaItem {
  const made = itemOf(entity(...args));
  if (!made) throw new Error(`${args[0]} is not shown.`);
  return made;
}
