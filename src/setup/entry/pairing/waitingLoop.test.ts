import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { ApiError } from '@/foundation/server/errors';
import { clearWaiting, loadWaiting } from '@/foundation/session/pairingWait';
import { MOM } from '../../../../dev-server/demo';
import { createStandIn } from '../../../../dev-server/standIn';
import { LIFE_MS, pollMs, RENEW_MS, STILL_WAITING_MS, stillWaiting } from './timing';
import { NOT_YET_WAITING, waitForApproval } from './waitingLoop';

const PATH = '/v1/devices/pair-request';
const pass = (ms: number) => vi.advanceTimersByTimeAsync(ms);

beforeEach(async () => {
  vi.useFakeTimers();
  await clearWaiting();
});
afterEach(() => void vi.useRealTimers());

function startWaiting(server = createStandIn(), frame = true) {
  async function send(path: string, json: object) {
    const response = await server.fetch(PATH + path, { method: 'POST', body: JSON.stringify(json) });
    const answer = await response.json();
    if (!response.ok) throw new ApiError(response.status, answer.error);
    return answer;
  }
  const shown = { ...NOT_YET_WAITING };
  const done = vi.fn();
  const stop = waitForApproval({
    server: {
      request: (name) => send('', { name }),
      renew: (request) => send('/renew', request),
      collect: async (request) => 'accessToken' in (await send('/collect', request)),
    },
    now: Date.now,
    frame,
    name: () => 'Hall frame',
    onChange: (change) => Object.assign(shown, change),
    done,
  });
  const approve = (id = shown.request?.id) => server.as(MOM).post(`${PATH}/${id}/approve`);
  return { server, shown, done, stop, approve };
}

test('polls slow down after half an hour, and back off while they fail', () => {
  expect([1_799_999, 1_800_000].map((waited) => pollMs(waited, 0))).toEqual([3000, 6000]);
  expect([1, 2, 3, 4, 5, 2000].map((failures) => pollMs(0, failures) / 1000)).toEqual([
    6, 12, 24, 48, 60, 60,
  ]);
});

test('one request is kept alive by renewals, also across a restart, and collected once', async () => {
  const first = startWaiting();
  await pass(2 * LIFE_MS);
  first.stop();
  const { server, shown, done, approve } = startWaiting(first.server, false);
  await pass(0);
  expect(shown.request).toMatchObject({ id: first.shown.request?.id, frame: true });

  await approve();
  await pass(60_000);
  expect(done).toHaveBeenCalledOnce();
  expect(server.demo.screens.map(({ name }) => name)).toContain('Hall frame');
});

test('a request that lapsed is replaced, and the wait still counts from the first one', async () => {
  const first = startWaiting();
  await pass(0);
  first.stop();
  await pass(STILL_WAITING_MS);
  first.server.loseRequest(/pair-request$/);
  const { shown } = startWaiting(first.server);
  await pass(6000);

  expect(shown.request?.id).not.toBe(first.shown.request?.id);
  expect(stillWaiting(shown.request?.since ?? NaN, shown.polledAt)).toBe(true);
  expect(await loadWaiting()).toEqual(shown.request);
});

test('a request that can’t be renewed is replaced near its end, and can still be approved', async () => {
  const { server, shown, done, approve } = startWaiting();
  server.fail(/renew/, { status: 429, times: Infinity });
  await pass(0);
  const old = shown.request?.id;
  await pass(RENEW_MS + 60_000);
  expect(shown).toMatchObject({ request: { id: old }, error: '', offline: false });
  await pass(LIFE_MS - RENEW_MS - 120_000);
  expect(shown.request?.id).not.toBe(old);

  await approve(old);
  await pass(3000);
  expect(done).toHaveBeenCalledOnce();
});

test('a refusal shows at once, being offline from the second failure, and both clear again', async () => {
  const server = createStandIn();
  server.fail(PATH, { status: 429, error: 'Too many screens are waiting.' });
  server.loseRequest(PATH);
  const { shown } = startWaiting(server);
  await pass(0);
  expect(shown).toMatchObject({ error: 'Too many screens are waiting.', offline: false });
  await pass(6000);
  expect(shown.offline).toBe(true);
  await pass(12_000);
  expect(shown).toMatchObject({ error: '', offline: false, request: { name: 'Hall frame' } });
});

test('a 200 that holds no request shows no code, and the next poll asks again', async () => {
  const server = createStandIn();
  server.answerWith(PATH, {});
  const { shown } = startWaiting(server);
  await pass(0);
  expect(shown).toMatchObject({ request: null, error: '' });
  await pass(pollMs(0, 1));
  expect(shown.request?.word).toBeTruthy();
});

test('a stopped loop shows and stores nothing, even when its call is answered later', async () => {
  const server = createStandIn();
  const held = server.holdAnswer(PATH);
  const { shown, stop } = startWaiting(server);
  await held.arrived;
  stop();
  held.release();
  await pass(60_000);
  expect(shown.request).toBeNull();
  expect(await loadWaiting()).toBeNull();
  expect(server.requests).toHaveLength(1);
});
