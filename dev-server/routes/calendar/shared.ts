/*
 * Shows the events that connected families share with this one, and lets a family copy one of them
 * or stop sharing its own. `sharedWith` is the one place that decides what is on offer, and both
 * the calendar layers and the copy route go through it. The last two routes look the other way, at
 * this household's own events and the links in their `shareWith`.
 */
import { plusDays } from '@/foundation/clock/familyTime';
import { withEmoji } from '@/foundation/words';
import { needGrownup, needPerson } from '../../core/guards';
import { newId } from '../../core/ids';
import { find } from '../../core/refuse';
import { get, post } from '../../core/route';
import { bothAllow, connectionsOf } from '../media/links';
import { daysOf, occurrences } from './entries';
import type { LayerSource, Viewer } from './layers';
import { ownEvent, ownEventsOf } from './ownEvents';

/** Far enough to find the next turn of a yearly event. */
const LOOK_AHEAD_DAYS = 400;

/**
 * Worked out again on each call, so an event that is no longer shared drops out at the next read.
 */
function sharedWith({ world, household }: Viewer) {
  return connectionsOf(world, household)
    .filter((connection) => bothAllow(connection, 'calEvents'))
    .map(({ link, other }) => ({
      link,
      other,
      events: ownEventsOf(other).live.filter((event) => event.shareWith.includes(link.id)),
    }));
}

export const sharedLayers: LayerSource = (viewer, { from, to }) =>
  sharedWith(viewer).map(({ link, other, events }) => {
    const { name, tz } = other.settings;
    // Widened by a day, since the other family may be in another time zone.
    const wider = { from: plusDays(from, -1), to: plusDays(to, 1) };
    // The prefix keeps these ids apart from those of the household's own events. `sharedKey` holds
    // the bare id, which is what the copy route looks for.
    return {
      id: `shared:${link.id}`,
      name,
      color: '#4F6D7A',
      kind: 'shared',
      events: events.flatMap((event) =>
        occurrences(event, wider, viewer.household, tz).map((occurrence) => ({
          ...occurrence,
          id: `shared:${event.id}`,
          title: withEmoji(event),
          from: name,
          sharedKey: event.id,
        })),
      ),
    };
  });

export const sharedEventRoutes = [
  post('/v1/calendar/shared/:key/copy', (call) => {
    const { household } = call;
    const createdBy = needPerson(call).id;
    const offered = sharedWith(call).flatMap(({ other, events }) =>
      events.map((event) => ({ ...event, other })),
    );
    // The search covers only what is on offer, so an event that was not shared with this household
    // can't be copied by its id.
    const { title, day, time, mins, days, repeat, place, notes, emoji, other } = find(
      offered,
      call.params.key,
      'event',
    );
    // Turns the other family's clock time into ours, which can move the day too: 20:00 on Monday
    // in New York is 01:00 on Tuesday in London. An event without a time keeps its day.
    const here = time ? household.local(other.at(day, time)) : null;
    // The copy has its own id and creator, and the links the other family shared theirs with are
    // not passed on.
    const copy = ownEvent(newId('event'), title, here?.toISODate() ?? day, {
      time: here && here.toFormat('HH:mm'),
      mins,
      days,
      repeat,
      place,
      notes,
      emoji,
      createdBy,
    });
    return { id: ownEventsOf(household).add(copy).id };
  }),

  get('/v1/calendar/shared-by-us', (call) => {
    needGrownup(call);
    const ahead = { from: call.household.today(), to: call.household.today(LOOK_AHEAD_DAYS) };
    const events = ownEventsOf(call.household).live.flatMap((event) => {
      const { id, title, emoji, day, days, time, repeat } = event;
      // Adding the length gives the day after the last one, so an event still running counts as
      // next. A one-day event from yesterday ends today and is passed over, while a three-day one
      // is kept.
      const next = daysOf(event, ahead).find((first) => plusDays(first, days) > ahead.from) ?? null;
      // One row for each link: an event shared with two families is listed twice, and an unshared
      // one not at all.
      return event.shareWith.map((link) => ({ id, title, emoji, day, days, time, repeat, next, link }));
    });
    return { events };
  }),

  post('/v1/calendar/events/:id/unshare', (call) => {
    needGrownup(call);
    const event = find(ownEventsOf(call.household).live, call.params.id, 'event');
    const { link } = call.body<{ link: string }>();
    event.shareWith = event.shareWith.filter((id) => id !== link);
  }),
];
