import { sameId } from '@/foundation/sameId';
import { addDays } from '../kit/days';
import type { CalendarEvent } from '../records';

/** One endless event from an outside calendar must not stall the year view. */
const MOST_MARKED = 400;

/** The events to show. Those for everyone show whichever person is chosen. */
export function shownEvents(events: CalendarEvent[], hidden: ReadonlySet<string>, personId: string | null) {
  return events.filter(
    ({ layer, people }) => !hidden.has(layer) && (!personId || !people?.length || people.includes(personId)),
  );
}

/** The days that the year view marks. A timed event marks only the day it starts on. */
export function busyDays(events: CalendarEvent[]): Set<string> {
  const busy = new Set<string>();
  for (const { allDay, start, end, menu } of events) {
    if (menu) continue;
    if (!allDay) busy.add(start.slice(0, 10));
    else for (let day = start, n = 0; day < end && n < MOST_MARKED; day = addDays(day, 1), n++) busy.add(day);
  }
  return busy;
}

/** The event that a link means: its occurrence on that day, else its first. */
export function linkedEvent(
  events: CalendarEvent[],
  eventId: string,
  day: string,
): CalendarEvent | undefined {
  const occurrences = events.filter((event) => sameId(event.eventId, eventId));
  return occurrences.find((event) => event.day === day) ?? occurrences[0];
}
