import { readNumber, textOf } from '../values';
import type { HaItem, HaState } from './records';

/** The device classes that are shown at all. */
const SENSOR_ICONS = new Map([
  ['temperature', '🌡️'],
  ['humidity', '💧'],
  ['moisture', '💦'],
  ['door', '🚪'],
  ['window', '🔲'],
  ['garage_door', '🚗'],
  ['opening', '🚪'],
  ['smoke', '🔥'],
  ['carbon_monoxide', '⚠️'],
  ['gas', '⚠️'],
  ['safety', '⚠️'],
  ['problem', '⚠️'],
  ['lock', '🔒'],
]);

const SENSOR_WORDS: Record<string, [off: string, on: string]> = {
  door: ['Closed', 'Open'],
  window: ['Closed', 'Open'],
  garage_door: ['Closed', 'Open'],
  opening: ['Closed', 'Open'],
  moisture: ['Dry', 'WET!'],
  smoke: ['OK', 'SMOKE!'],
  carbon_monoxide: ['OK', 'CO!'],
  gas: ['OK', 'GAS!'],
  safety: ['OK', 'Unsafe!'],
  problem: ['OK', 'Problem'],
  lock: ['Locked', 'Unlocked'],
};

const ALERT_CLASSES = new Set(['moisture', 'smoke', 'carbon_monoxide', 'gas', 'safety', 'problem']);

/** Null for a class of sensor that a family has no use for. */
export function sensorOf(entity: HaState, available: boolean): HaItem<'sensor'>['sensor'] | null {
  const deviceClass = textOf(entity.attributes.device_class);
  const icon = SENSOR_ICONS.get(deviceClass);
  if (!icon) return null;
  return {
    text: available ? readingOf(entity, deviceClass) : '—',
    icon,
    alert: ALERT_CLASSES.has(deviceClass) && entity.state === 'on',
  };
}

function readingOf({ entity_id, state, attributes }: HaState, deviceClass: string): string {
  const words = entity_id.startsWith('binary_sensor.') && SENSOR_WORDS[deviceClass];
  if (words) return state === 'on' ? words[1] : words[0];
  const value = readNumber(state);
  return value === null ? state : `${Math.round(value * 10) / 10}${textOf(attributes.unit_of_measurement)}`;
}
