import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { keepCheckSolved } from './checkKeeper';

const LIFE_MS = 300_000;
const A_YEAR = 365 * 86_400_000;

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

/** On a device whose own clock is a year ahead of the server's. */
function setUp() {
  const server = { up: true, issued: 0, offset: -A_YEAR };
  const now = () => Date.now() + server.offset;
  const keeper = keepCheckSolved(async () => {
    if (!server.up) throw new Error('No answer');
    return { challenge: `c${++server.issued}`, bits: 0, expires: new Date(now() + LIFE_MS).toISOString() };
  }, now);
  return { server, keeper };
}

test('a challenge is renewed a minute before it ends by the server’s clock, until the screen closes', async () => {
  const { server, keeper } = setUp();
  await vi.advanceTimersByTimeAsync(LIFE_MS - 60_001);
  expect(await keeper.ready()).toEqual({ challenge: 'c1', nonce: '0' });
  await vi.advanceTimersByTimeAsync(1);
  expect(server.issued).toBe(2);

  keeper.close();
  keeper.used();
  await vi.advanceTimersByTimeAsync(10 * LIFE_MS);
  expect(server.issued).toBe(2);
});

test('a solution that is nearly out, or was used, is not given again', async () => {
  const { server, keeper } = setUp();
  await keeper.ready();
  server.offset += LIFE_MS - 14_999;
  expect(await keeper.ready()).toMatchObject({ challenge: 'c2' });
  keeper.used();
  expect(await keeper.ready()).toMatchObject({ challenge: 'c3' });
});

test('without a challenge there is no proof, and the next try asks again', async () => {
  const { server, keeper } = setUp();
  server.up = false;
  keeper.used();
  expect(await keeper.ready()).toBeUndefined();
  server.up = true;
  expect(await keeper.ready()).toMatchObject({ challenge: 'c2' });
});
