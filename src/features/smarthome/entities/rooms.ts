import { itemOf } from './items';
import type { HaItem, HaKind, HaRegistry, HaRoom, HaStates } from './records';

const KIND_ORDER: HaKind[] = [
  'scene',
  'light',
  'switch',
  'climate',
  'media',
  'cover',
  'lock',
  'alarm',
  'sensor',
  'camera',
];

/** The id of the room for things in no known area. */
export const NO_ROOM = '';

let collator: Intl.Collator | undefined;
const byName = (a: { name: string }, b: { name: string }) =>
  (collator ??= new Intl.Collator()).compare(a.name, b.name);
const byKindAndName = (a: HaItem, b: HaItem) =>
  KIND_ORDER.indexOf(a.kind) - KIND_ORDER.indexOf(b.kind) || byName(a, b);

/** How a whole room is written in a device's hidden list. */
export function roomEntry(roomId: string): string {
  return `area:${roomId}`;
}

/** The rooms in display order, less the hidden things and rooms. */
export function buildRooms(
  states: HaStates,
  registry: HaRegistry,
  hidden: ReadonlySet<string> = new Set(),
  options: { cameras?: boolean } = {},
): HaRoom[] {
  const rows = rowsById(registry);
  const deviceAreas = new Map(registry.devices.map((device) => [device.id, device.area_id]));
  const areaNames = new Map(registry.areas.map((area) => [area.area_id, area.name]));
  const rooms = new Map<string, HaRoom>();

  for (const entity of states.values()) {
    const row = rows.get(entity.entity_id);
    const item = itemOf(entity, row, row?.device_id ? deviceAreas.get(row.device_id) : null);
    if (!item || hidden.has(item.id) || (item.kind === 'camera' && !options.cameras)) continue;
    const id = item.area && areaNames.has(item.area) ? item.area : NO_ROOM;
    const room = rooms.get(id);
    if (room) room.items.push(item);
    else rooms.set(id, { id, name: areaNames.get(id) ?? 'Around the house', items: [item] });
  }

  const shown = Array.from(rooms.values()).filter((room) => !hidden.has(roomEntry(room.id)));
  for (const room of shown) room.items.sort(byKindAndName);
  return shown.sort((a, b) => Number(a.id === NO_ROOM) - Number(b.id === NO_ROOM) || byName(a, b));
}

/** Every camera by name, whatever this device hides. */
export function camerasOf(states: HaStates, registry: HaRegistry): HaItem[] {
  const rows = rowsById(registry);
  return Array.from(states.values())
    .filter((entity) => entity.entity_id.startsWith('camera.'))
    .flatMap((entity) => itemOf(entity, rows.get(entity.entity_id)) ?? [])
    .sort(byName);
}

function rowsById(registry: HaRegistry) {
  return new Map(registry.entities.map((row) => [row.entity_id, row]));
}
