import { expect, test } from 'vitest';
import type { InviteCode } from '@/features/media/families/records';
import { DAY } from '../../core/clock';
import { GRANDMA, MOM, STAFF } from '../../demo';
import { createStandIn } from '../../standIn';
import { GRANDPARENTS_LINK } from './links';

test('a code works once, for another family, and for a week', async () => {
  const server = createStandIn();
  const invite = () => server.as(STAFF).post<InviteCode>('/v1/photos/families/invite');
  const accept = (who: typeof STAFF | typeof MOM | typeof GRANDMA, { code }: InviteCode) =>
    server.as(who).post('/v1/photos/families/accept', { code: code.toLowerCase() });
  const [first, second] = [await invite(), await invite()];

  await expect(accept(STAFF, first)).rejects.toThrow('your own code');
  await expect(accept(MOM, first)).resolves.toMatchObject({ family: { name: 'Sam’s place' } });
  await expect(accept(GRANDMA, first)).rejects.toThrow('doesn’t work');
  server.clock.advance(7 * DAY);
  await expect(accept(GRANDMA, second)).rejects.toThrow('doesn’t work');
});

test('another family gets the photos of shared albums and the birthdays only while they are switched on', async () => {
  const server = createStandIn();
  const link = `/v1/photos/families/${GRANDPARENTS_LINK}`;
  const headers = { authorization: `Bearer ${server.tokensFor(GRANDMA).accessToken}` };
  const statusOf = async (id: string) =>
    (await server.fetch(`/v1/photos/shared/${id}/view`, { headers })).status;
  const birthdays = async () => JSON.stringify(await server.as(GRANDMA).get('/v1/birthdays'));
  expect([await statusOf('beach'), await statusOf('bike'), await statusOf('ball')]).toEqual([200, 404, 404]);
  expect(await birthdays()).toContain('Theo');

  await server.as(MOM).post(`${link}/share`, { albumId: 'summer', on: false });
  await server.as(MOM).post(`${link}/settings`, { birthdays: false });
  expect(await statusOf('beach')).toBe(404);
  expect(await birthdays()).not.toContain('Theo');
});
