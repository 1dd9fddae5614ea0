import { daysBetween, nextDay } from '../../clock/days';
import { plusDays } from '../../clock/familyTime';
import { byId, patchOf } from './patch';
import { stamp, wallToMs } from './wallTime';

interface Calendar {
  events?: { eventId?: string; start: string }[];
  from?: string;
  /** The first day that is not shown. */
  to?: string;
  tz?: string;
}

interface EventBody {
  id?: string;
  title?: string;
  emoji?: string;
  place?: string;
  notes?: string;
  people?: string[];
  day?: string;
  time?: string | null;
  mins?: number;
  days?: number;
  remind?: number;
  calendarId?: unknown;
  repeat?: unknown;
  occurrence?: unknown;
}

const DAY_FORM = /^\d{4}-\d{2}-\d{2}$/;
const DEFAULT_MINS = 60;

function familyEvent(eventId: string, day: string, body: EventBody) {
  const name = (body.title ?? '').trim();
  return {
    id: `family:${eventId}`,
    layer: 'family',
    title: body.emoji ? `${body.emoji} ${name}` : name,
    name,
    emoji: body.emoji ?? '',
    place: body.place ?? '',
    notes: body.notes ?? '',
    people: body.people ?? [],
    eventId,
    day,
    time: body.time ?? null,
    mins: body.mins ?? DEFAULT_MINS,
    days: Math.max(1, Number(body.days) || 1),
    remind: body.remind ?? 0,
    canEdit: true,
  };
}

/** The event as it shows from `from` to `to`, or null when it lies outside. */
function placed(event: ReturnType<typeof familyEvent>, from: string, to: string, zone = 'UTC') {
  const { day, time } = event;
  if (day >= to) return null;
  if (!time) {
    const end = plusDays(day, event.days);
    return end > from ? { ...event, allDay: true, start: day, end } : null;
  }
  if (day < from) return null;
  return {
    ...event,
    allDay: false,
    start: stamp(day, time, 0),
    end: stamp(day, time, Number(event.mins) || DEFAULT_MINS),
    at: wallToMs(day, time, zone),
  };
}

export const saveEvent = patchOf<Calendar, EventBody>(
  (getPath) => getPath.startsWith('/v1/calendar?'),
  (calendar, { body, local }) => {
    const { events, from, to, tz } = calendar;
    if (!Array.isArray(events) || !from || !to) return;
    // Repeats and outside calendars are worked out by the server.
    if (body.calendarId || body.repeat || body.occurrence) return;

    const eventId = body.id || local;
    calendar.events = events.filter((event) => event.eventId !== eventId);
    if (!body.day || !DAY_FORM.test(body.day)) return;

    const event = placed(familyEvent(eventId, body.day, body), from, to, tz);
    if (event) calendar.events.push(event);
    calendar.events.sort((a, b) => a.start.localeCompare(b.start));
  },
);

interface Countdowns {
  list?: { id: string; name: string; days: number; canEdit?: boolean }[];
  today: string;
}

interface CountdownBody {
  id?: string;
  name?: string;
  emoji?: string;
  day: string;
  yearly?: boolean;
}

export const saveCountdown = patchOf<Countdowns, CountdownBody>(
  '/v1/countdowns',
  (answer, { body, local }) => {
    if (!Array.isArray(answer.list)) return;
    const id = body.id || local;
    const old = byId(answer.list, id);
    answer.list = answer.list.filter((entry) => entry !== old);

    const yearly = Boolean(body.yearly);
    const next = nextDay(body.day, yearly, answer.today);
    if (next < answer.today) return;
    const entry = {
      id,
      name: (body.name ?? '').trim(),
      emoji: body.emoji ?? '🎁',
      day: body.day,
      yearly,
      next,
      days: daysBetween(answer.today, next),
      canEdit: old?.canEdit ?? true,
    };
    answer.list.push(entry);
    answer.list.sort((a, b) => a.days - b.days || a.name.localeCompare(b.name));
  },
);
