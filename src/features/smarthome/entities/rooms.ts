import { itemOf } from './items';
import { byName, orderedItems } from './orderedItems';
import type { HaItem, HaRegistry, HaRoom, HaStates } from './records';

/** The id of the room for things in no known area. */
export const NO_ROOM = '';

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
  const areas = new Map<string | null, HaRoom>(
    registry.areas.map(({ area_id: id, name }) => [id, { id, name, items: [] }]),
  );
  const elsewhere: HaRoom = { id: NO_ROOM, name: 'Around the house', items: [] };

  for (const item of orderedItems(states, registry)) {
    if (hidden.has(item.id) || (item.kind === 'camera' && !options.cameras)) continue;
    (areas.get(item.area) ?? elsewhere).items.push(item);
  }

  const rooms = [...Array.from(areas.values()).sort(byName), elsewhere];
  return rooms.filter((room) => room.items.length > 0 && !hidden.has(roomEntry(room.id)));
}

/** Every camera by name, whatever this device hides. */
export function camerasOf(states: HaStates, registry: HaRegistry): HaItem[] {
  const rows = new Map(registry.entities.map((row) => [row.entity_id, row]));
  return Array.from(states.values())
    .filter((entity) => entity.entity_id.startsWith('camera.'))
    .flatMap((entity) => itemOf(entity, rows.get(entity.entity_id)) ?? [])
    .sort(byName);
}
