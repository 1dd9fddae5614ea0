import { expect, test } from 'vitest';
import { GRANDMA, KITCHEN } from '../../demo';
import { createStandIn, type Somebody } from '../../standIn';

test('a photo’s file goes only to its own household', async () => {
  const server = createStandIn();
  const statusFor = async (who?: Somebody) => {
    const headers = who && { authorization: `Bearer ${server.tokensFor(who).accessToken}` };
    return (await server.fetch('/v1/photos/beach/thumb', { headers })).status;
  };
  expect([await statusFor(KITCHEN), await statusFor(GRANDMA), await statusFor()]).toEqual([200, 404, 401]);
});
