import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { HOUR, MINUTE } from '../../../dev-server/core/clock';
import { refuse } from '../../../dev-server/core/refuse';
import { MOM, NORA, THEO } from '../../../dev-server/demo';
import { notesOf } from '../../../dev-server/routes/household/notes';
import { createStandIn, type StandIn } from '../../../dev-server/standIn';
import { diskSignedInAs, openDevice, pairedScreen, signedInPhone, type Device } from '../../../test/device';

const NOTES = 'POST /v1/notes';
const REFRESH = 'POST /v1/auth/refresh';
const HEALTH = 'GET /v1/health';
const PAGE = '<!doctype html>\n<title>Refused</title>';

const plain = (status: number, text = PAGE) => new Response(text, { status });
const save = (device: Device, text: string) => device.post('/v1/notes', { text, color: 'yellow' });
const saved = (server: StandIn) => notesOf(server.demo).live.map(({ text }) => text);
const pass = (ms: number) => vi.advanceTimersByTimeAsync(ms);

/** A server that gives no reasons. */
function curt(server: StandIn, text: string): StandIn {
  const fetch: StandIn['fetch'] = async (url, init) => {
    const answer = await server.fetch(url, init);
    return answer.ok ? answer : plain(answer.status, text);
  };
  return { ...server, fetch };
}

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

describe.each(['', 'Unauthorized', PAGE])('a server that refuses with “%s”', (text) => {
  test('has the token renewed, and the device signed out once it is removed', async () => {
    const server = createStandIn();
    const phone = await openDevice(curt(server, text), await diskSignedInAs(server, MOM));
    server.expireTokens();
    await save(phone, 'Milk');
    expect([phone.status().waiting, saved(server)]).toEqual([0, expect.arrayContaining(['Milk'])]);

    server.world.tokens.endAll(() => true);
    await pass(5 * MINUTE);
    expect([phone.me(), await phone.tokens.storedRefreshToken()]).toEqual([null, null]);
  });
});

test.each([
  [401, 1],
  [403, Infinity],
  [404, Infinity],
])('a renewal that a firewall answers with %i, %d times, signs nobody out', async (status, times) => {
  const { phone, server } = await signedInPhone();
  server.expireTokens();
  server.answerWith(REFRESH, plain(status), { times });
  await phone.reload();
  await pass(10 * MINUTE);
  expect([phone.me()?.me?.id, !!(await phone.tokens.storedRefreshToken())]).toEqual([MOM.id, true]);
});

describe('a write', () => {
  test('that a firewall always refuses is reported, and holds up none that follow', async () => {
    const { phone, server } = await signedInPhone();
    server.goDown();
    await save(phone, 'DROP TABLE homework');
    await save(phone, 'Milk');
    server.comeUp();
    server.answerWith(/^POST \/v1\/notes/, plain(403), { times: 2 });
    await phone.flush();
    const notice = expect.stringMatching(/^Not saved: .+ The server said no \(403\)\.$/);
    expect(phone.status()).toEqual({ offline: false, waiting: 0, notice });
    expect(saved(server)).toContain('Milk');
  });

  test('that waits outlives a hotspot that lets go at that moment', async () => {
    const { phone, server } = await signedInPhone();
    server.goDown();
    await save(phone, 'Milk');
    server.comeUp();
    server.answerWith(NOTES, plain(403));
    await phone.flush();
    expect(phone.status()).toEqual({ offline: false, waiting: 0, notice: null });
    expect(saved(server)).toContain('Milk');
  });

  test('is repeated as whoever made it, also when the next person has begun', async () => {
    const { screen, server } = await pairedScreen();
    await screen.takeTurn(NORA);
    server.answerWith(NOTES, plain(403));
    const ping = server.holdAnswer(HEALTH);
    const saving = save(screen, 'Nora was here');
    await ping.arrived;
    await screen.takeTurn(THEO);
    ping.release();
    await saving;
    expect(notesOf(server.demo).live.find(({ text }) => text === 'Nora was here')?.created_by).toBe(NORA.id);
  });

  test.each([500, 504, 0])('that always gets a %i waits, and what is read stays fresh', async (status) => {
    const { phone, server } = await signedInPhone();
    server.goDown();
    await save(phone, 'Too much');
    server.comeUp();
    if (status) server.fail(NOTES, { status, times: Infinity });
    else server.loseRequest(NOTES, { times: Infinity });
    await pass(HOUR);
    expect(phone.status()).toEqual({ offline: false, waiting: 1, notice: null });
  });
});

test('a wrong PIN is tried once, however it is refused', async () => {
  const { screen, server } = await pairedScreen();
  server.answerWith('/v1/auth/kid', plain(401), { times: Infinity });
  server.answerWith('/v1/spend', plain(403), { times: Infinity });
  await expect(screen.takeTurn(NORA)).rejects.toMatchObject({ status: 401 });
  await expect(screen.post('/v1/spend', { pin: '0000' })).rejects.toMatchObject({ status: 403 });
  expect(server.requestsTo(/kid|spend/)).toHaveLength(2);
});

test('an empty answer tells that a write is done, but nothing to who reads', async () => {
  const { phone, server } = await signedInPhone();
  await phone.api('/v1/notes');
  const empty = new Response('', { headers: { 'content-type': 'application/json' } });
  server.answerWith(NOTES, empty);
  await save(phone, 'Milk');
  expect(phone.status()).toEqual({ offline: false, waiting: 0, notice: null });
  server.answerWith('GET /v1/notes', empty);
  expect(await phone.api('/v1/notes')).toHaveProperty('notes');
});

test.each([
  ['an expired token', (request: Request) => request.headers.has('authorization')],
  ['everybody without a token', () => true],
])('a server whose health answers nobody with %s is found again after an outage', async (_, minds) => {
  const health = {
    method: 'GET',
    path: '/v1/health',
    handle: ({ request }: { request: Request }, grant: unknown) =>
      !grant && minds(request) ? refuse(401, 'Token expired') : { ok: true },
  };
  const { phone, server } = await signedInPhone(MOM, { routes: [health] });
  server.goDown();
  await phone.reload();
  server.expireTokens();
  server.comeUp();
  await pass(MINUTE);
  expect(phone.status().offline).toBe(false);
});
