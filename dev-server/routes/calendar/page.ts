import { byStart, dated } from '@/features/calendar/kit/days';
import type { CalendarPage, SentEvent } from '@/features/calendar/records';
import { needDay } from '../../core/refuse';
import { get } from '../../core/route';
import { bothAllow, connectionsOf } from '../media/links';
import { birthdayLayer } from './birthdays';
import { syncedLayers } from './accounts';
import { feedLayers } from './feeds';
import type { LayerSource, Range, Viewer } from './layers';
import { familyLayer } from './ownEvents';
import { schoolLayers } from './school/layers';
import { calendarSettingsOf } from './settings';
import { sharedLayers } from './shared';

/** One line for each module that has layers. */
const SOURCES: LayerSource[] = [
  familyLayer,
  birthdayLayer,
  schoolLayers,
  syncedLayers,
  feedLayers,
  sharedLayers,
];

const isIn = ({ from, to }: Range, event: Omit<SentEvent, 'layer'>) =>
  dated([event]).some(
    ({ allDay, start, end }) => start < to && (start >= from || end > (allDay ? from : `${from}T00:00`)),
  );

export function calendarPage(viewer: Viewer, range: Range): CalendarPage {
  const { world, household } = viewer;
  const filled = SOURCES.flatMap((source) => source(viewer, range));
  const events = filled.flatMap((layer) =>
    layer.events.filter((event) => isIn(range, event)).map((event) => ({ ...event, layer: layer.id })),
  );
  return {
    ...range,
    tz: household.settings.tz,
    events: events.sort(byStart),
    layers: filled.map(({ events: _events, ...layer }) => layer),
    people: household.people.map(({ id, name, color }) => ({ id, name, color })),
    shareFamilies: connectionsOf(world, household).map((connection) => ({
      id: connection.link.id,
      name: connection.other.settings.name,
      on: bothAllow(connection, 'calEvents'),
    })),
    remindAll: calendarSettingsOf(household).remindAll,
  };
}

export const calendarPageRoutes = [
  get('/v1/calendar', (call) =>
    calendarPage(call, { from: needDay(call.query.from), to: needDay(call.query.to) }),
  ),
];
