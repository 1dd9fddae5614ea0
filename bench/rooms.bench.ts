import { Bench } from 'tinybench';
import { applyEntities } from '@/features/smarthome/entities/applyEntities';
import type { HaRegistry, HaState } from '@/features/smarthome/entities/records';
import { buildRooms } from '@/features/smarthome/entities/rooms';
import { SEED_STATES } from '../dev-server/house/seed';
import { atMost, type Rows } from './harness';

/** The same rooms at every size, so that the bigger house also has ten times as much to sort in each. */
const ROOMS = 20;
const ENTITIES_PER_DEVICE = 4;

/** One change arriving in a house of this many entities, mixed like those of the pretend house. */
function changeIn(size: number) {
  const states = new Map<string, HaState>();
  const registry: HaRegistry = {
    areas: Array.from({ length: ROOMS }, (_, n) => ({ area_id: `room${n}`, name: `Room ${n}` })),
    devices: Array.from({ length: size / ENTITIES_PER_DEVICE }, (_, n) => ({
      id: `device${n}`,
      area_id: `room${n % ROOMS}`,
    })),
    entities: [],
  };
  for (let n = 0; n < size; n++) {
    const { id, state, attributes } = SEED_STATES[n % SEED_STATES.length]!;
    // Scattered, so that the names do not come sorted.
    const friendly_name = `${attributes.friendly_name} ${(n * 7919) % size}`;
    applyEntities(states, {
      a: { [`${id}_${n}`]: { s: state, a: { ...attributes, friendly_name }, lc: 1 } },
    });
    registry.entities.push({
      entity_id: `${id}_${n}`,
      device_id: `device${Math.floor(n / ENTITIES_PER_DEVICE)}`,
    });
  }
  const [light = ''] = states.keys();
  let turn = 0;
  return () => {
    applyEntities(states, { c: { [light]: { '+': { s: ++turn % 2 ? 'off' : 'on', lu: turn } } } });
    return buildRooms(states, registry);
  };
}

export const rows: Rows = async () => {
  const bench = new Bench({ time: 1000, throws: true })
    .add('small', changeIn(500))
    .add('big', changeIn(5000));
  // The best run of each: on a busy machine a long run is interrupted more often than a short one.
  const [small = NaN, big = NaN] = (await bench.run()).map(({ result }) =>
    result.state === 'completed' ? result.latency.min : NaN,
  );
  const name = `Rooms after a change, 5,000 entities (${big.toFixed(1)} ms) against 500`;
  return [atMost(name, big / small, 15, 'times')];
};
