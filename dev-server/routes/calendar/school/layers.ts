import { MEALS } from '@/features/calendar/school/records';
import type { MealLayer } from '@/features/calendar/settings/records';
import { plusDays } from '@/foundation/clock/familyTime';
import { personColor } from '@/foundation/ui/personColor';
import type { Household } from '../../../core/household';
import type { FilledLayer, LayerSource } from '../layers';
import { endOf, PRINTED_MENUS, type DatedEvent, type SchoolFile } from './districts';
import { schoolOf } from './state';

const mealOf = ({ meal }: MealLayer) => MEALS[meal === 'b' ? 0 : 1];

/** "Theo’s lunch". */
export const layerName = (household: Household, layer: MealLayer) =>
  `${household.nameOf(layer.personId)}’s ${mealOf(layer).name.toLowerCase()}`;

function calendarEvent(household: Household, event: DatedEvent, index: number) {
  const { day, time, endTime, off, title, school } = event;
  const base = { id: `school:${index}`, title: `${off ? '🏠' : '🏫'} ${title}`, place: school ?? '' };
  if (!time) return { ...base, allDay: true, start: day, end: endOf(event) };
  const at = household.at(day, time);
  return { ...base, allDay: false, start: `${day}T${time}`, end: endTime && `${day}T${endTime}`, at };
}

function mealLayer(household: Household, { menus }: SchoolFile, layer: MealLayer): FilledLayer {
  const id = `menu:${layer.personId}:${layer.menu}:${layer.meal}`;
  const name = layerName(household, layer);
  const kind = PRINTED_MENUS.includes(layer.menu) ? layer.menu : undefined;
  const events = Object.entries(menus[layer.menu] ?? {}).flatMap(([day, meals]) => {
    const items = meals[layer.meal];
    if (!items) return [];
    const title = `${mealOf(layer).emoji} ${items[0]}`;
    const menu = { title: name, items, kind };
    return [{ id: `${id}:${day}`, title, allDay: true, start: day, end: plusDays(day, 1), menu }];
  });
  const color = personColor(household.people.find((person) => person.id === layer.personId));
  return { id, name, color, kind: 'menu', events };
}

/** The school's days, and a layer for each meal that somebody eats there. */
export const schoolLayers: LayerSource = ({ household }) => {
  const { calendar, layers } = schoolOf(household);
  if (!calendar || !household.settings.features.school) return [];
  const events = calendar.events.map((event, index) => calendarEvent(household, event, index));
  return [
    { id: 'school', name: 'School', color: '#3A7CA5', kind: 'school', events },
    ...layers.map((layer) => mealLayer(household, calendar, layer)),
  ];
};
