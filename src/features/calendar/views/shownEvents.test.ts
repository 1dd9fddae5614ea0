import { expect, test } from 'vitest';
import type { CalendarEvent } from '../records';
import { busyDays, linkedEvent, shownEvents } from './shownEvents';

const event = (more: Partial<CalendarEvent>): CalendarEvent => ({
  id: '',
  layer: 'family',
  title: '',
  allDay: true,
  start: '2026-05-01',
  end: '2026-05-02',
  ...more,
});

test('a chosen person sees their events and those for everyone, on the layers that are shown', () => {
  const events = [
    event({ id: 'both', people: ['nora', 'theo'] }),
    event({ id: 'everyone', people: [] }),
    event({ id: 'outside' }),
    event({ id: 'theo', people: ['theo'] }),
    event({ id: 'hidden', layer: 'school' }),
  ];
  expect(shownEvents(events, new Set(['school']), 'nora').map(({ id }) => id)).toEqual([
    'both',
    'everyone',
    'outside',
  ]);
});

test('the year marks every day of an all-day event, the first of a timed one, and no menus', () => {
  const events = [
    event({ start: '2026-02-28', end: '2026-03-02' }),
    event({ allDay: false, start: '2026-04-01T22:00', end: '2026-04-02T01:00' }),
    event({ menu: { title: 'Lunch', items: [] } }),
  ];
  expect([...busyDays(events)]).toEqual(['2026-02-28', '2026-03-01', '2026-04-01']);
  expect(busyDays([event({ end: '9999-01-01' })]).size).toBe(400);
});

test('a link opens the occurrence of its day, else the first', () => {
  const events = ['2026-05-06', '2026-05-13'].map((day) => event({ eventId: 'soccer', day }));
  expect(linkedEvent(events, 'soccer', '2026-05-13')).toBe(events[1]);
  expect(linkedEvent(events, 'soccer', '2026-05-14')).toBe(events[0]);
  expect(linkedEvent(events, 'piano', '2026-05-13')).toBeUndefined();
});
