import { expect, test } from 'vitest';
import type { CalendarPage } from '@/features/calendar/records';
import { GRANDMA, KITCHEN, MOM, NORAS_PHONE } from '../../demo';
import { createStandIn, type Somebody } from '../../standIn';
import { GRANDPARENTS_LINK } from '../media/links';

const SWIM = {
  title: 'Swim',
  day: '2026-03-01',
  time: '09:00',
  repeat: { freq: 'weekly', interval: 1, until: '2026-03-15' },
};

async function withSwim(more?: object) {
  const server = createStandIn({ now: '2026-03-02T12:00:00Z' });
  const mom = server.as(MOM);
  const { id } = await mom.post<{ id: string }>('/v1/calendar/events', { ...SWIM, ...more });
  async function swims(who: Somebody = MOM) {
    const { events } = await server.as(who).get<CalendarPage>('/v1/calendar?from=2026-03-01&to=2026-04-01');
    return events.filter(({ name }) => name === 'Swim');
  }
  const starts = async (who?: Somebody) => (await swims(who)).map(({ start }) => start?.slice(8));
  return { server, mom, id, swims, starts };
}

test('a repeat keeps its wall time across a clock change', async () => {
  const { swims } = await withSwim();
  expect((await swims()).map(({ at }) => at)).toEqual(
    ['2026-03-01T15:00Z', '2026-03-08T14:00Z', '2026-03-15T14:00Z'].map(Date.parse),
  );
});

test('a series is changed from any occurrence, and goes to the bin and back with its changed ones', async () => {
  const { mom, id, starts } = await withSwim();
  const on = (day: string) => ({ ...SWIM, id, day, occurrence: day });
  await mom.post('/v1/calendar/events', { ...on('2026-03-08'), time: '11:00', repeat: null, scope: 'one' });
  await mom.post('/v1/calendar/events', { ...on('2026-03-15'), time: '10:00', scope: 'all' });
  await mom.post(`/v1/calendar/events/${id}/delete`, {});
  expect(await starts()).toEqual([]);
  await mom.post(`/v1/calendar/events/${id}/restore`, {});
  expect(await starts()).toEqual(['01T10:00', '08T11:00', '15T10:00']);
});

test('a series moves as far as the occurrence that was moved, without the changed ones, and never past its end', async () => {
  const { mom, id, starts } = await withSwim();
  const moveLast = (until: string) =>
    mom.post('/v1/calendar/events', {
      ...SWIM,
      id,
      day: '2026-03-17',
      occurrence: '2026-03-15',
      repeat: { ...SWIM.repeat, until },
      scope: 'all',
    });
  await expect(moveLast('2026-03-02')).rejects.toMatchObject({ status: 400 });
  const second = { ...SWIM, id, day: '2026-03-08', occurrence: '2026-03-08' };
  await mom.post('/v1/calendar/events', { ...second, time: '11:00', repeat: null, scope: 'one' });
  await moveLast('2026-03-20');
  expect(await starts()).toEqual(['03T09:00', '08T11:00', '17T09:00']);
});

test('of a series on two weekdays, only the one that was moved goes elsewhere', async () => {
  const repeat = { ...SWIM.repeat, byday: ['SU', 'WE'] };
  const { mom, id, starts } = await withSwim({ repeat });
  await mom.post(`/v1/calendar/events/${id}/delete`, { occurrence: '2026-03-08' });
  const moved = { day: '2026-03-05', occurrence: '2026-03-04', repeat: { ...repeat, byday: ['SU', 'TH'] } };
  await mom.post('/v1/calendar/events', { ...SWIM, id, ...moved, scope: 'all' });
  expect(await starts()).toEqual(['01T09:00', '05T09:00', '12T09:00', '15T09:00']);
});

test('a connected family sees a shared event in its own zone, until it is unshared', async () => {
  const { mom, id, starts } = await withSwim({ shareWith: [GRANDPARENTS_LINK] });
  expect(await starts(GRANDMA)).toEqual(['01T10:00', '08T10:00', '15T10:00']);
  const { events } = await mom.get<{ events: unknown[] }>('/v1/calendar/shared-by-us');
  expect(events).toContainEqual(expect.objectContaining({ id, next: '2026-03-08', link: GRANDPARENTS_LINK }));
  await mom.post(`/v1/calendar/events/${id}/unshare`, { link: GRANDPARENTS_LINK });
  expect(await starts(GRANDMA)).toEqual([]);
});

test('an idle kitchen screen adds an event, which a kid cannot delete any more than a grown-up’s', async () => {
  const { server, id } = await withSwim();
  const added = await server.as(KITCHEN).post<{ id: string }>('/v1/calendar/events', SWIM);
  for (const event of [id, added.id])
    await expect(server.as(NORAS_PHONE).post(`/v1/calendar/events/${event}/delete`)).rejects.toMatchObject({
      status: 403,
    });
});
