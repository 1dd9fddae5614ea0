import { randomInt } from 'node:crypto';
import { MINUTE } from '../../core/clock';
import { needOwnPhone } from '../../core/guards';
import type { Device, Household, Member } from '../../core/household';
import { newCode, newId, newSecret } from '../../core/ids';
import { find, needText, refuse } from '../../core/refuse';
import { get, openPost, post, type Call, type OpenCall } from '../../core/route';
import { perWorld } from '../../core/state';
import type { TokenPair } from '../../core/tokens';
import type { World } from '../../core/world';
import { FAMILY, KITCHEN, NORAS_PHONE } from '../../demo';

const LIFE_MS = 10 * MINUTE;
const WORDS = ['OTTER', 'MAPLE', 'COMET', 'PANDA', 'MANGO', 'ROBIN', 'CEDAR', 'WHALE'];
const GONE = 'That pairing code has run out. Scan the code on the screen again.';

/** What a grown-up said the new device is. */
interface Approval {
  household: Household;
  kind: Device['kind'];
  owner?: Member;
}

interface PairRequest {
  secret: string;
  word: string;
  name: string;
  until: number;
  approval?: Approval;
}

const codesOf = perWorld(() => new Map<string, Approval & { until: number }>());
const requestsOf = perWorld(() => new Map<string, PairRequest>());

function approvalOf(call: Call): Approval {
  needOwnPhone(call);
  const { household } = call;
  const { forPerson, pc } = call.body<{ forPerson: string | null; pc: boolean }>();
  if (!forPerson) return { household, kind: 'frame' };
  return { household, kind: pc ? 'pc' : 'phone', owner: find(household.kids, forPerson, 'kid') };
}

function join(world: World, { household, kind, owner }: Approval, name: string): TokenPair {
  const device = { id: newId('device'), name, kind, owner };
  household.devices.push(device);
  return world.tokens.signIn({ household, device, person: owner });
}

function joinAsDemoDevice(world: World, code: string): TokenPair | undefined {
  const id = [KITCHEN, NORAS_PHONE].find(({ pairCode }) => pairCode === code)?.id;
  const household = find(world.households, FAMILY.id, 'family');
  const device = household.devices.find((row) => row.id === id && !row.revokedAt);
  return device && world.tokens.signIn({ household, device, person: device.owner });
}

function liveRequest({ world, now }: OpenCall, id: string): PairRequest {
  const request = requestsOf(world).get(id);
  return request && now < request.until ? request : refuse(404, GONE);
}

/** The waiting device proves with the secret that the request is its own. */
function ownRequest(call: OpenCall) {
  const { id = '', secret } = call.body<{ id: string; secret: string }>();
  const request = liveRequest(call, id);
  return request.secret === secret ? { id, request } : refuse(404, GONE);
}

function unapprovedRequest(call: Call<'id'>): PairRequest {
  needOwnPhone(call);
  const request = liveRequest(call, call.params.id);
  return request.approval ? refuse(404, GONE) : request;
}

export const pairingRoutes = [
  post('/v1/devices/pair-code', (call) => {
    const code = newCode(8);
    codesOf(call.world).set(code, { ...approvalOf(call), until: call.now + LIFE_MS });
    return { code };
  }),

  openPost('/v1/devices/pair', ({ world, body, now }) => {
    const { code = '', name } = body<{ code: string; name: string }>();
    const demoTokens = joinAsDemoDevice(world, code);
    if (demoTokens) return demoTokens;
    const approval = codesOf(world).get(code);
    if (!approval || now >= approval.until) refuse(400, 'That code isn’t right, or it has run out.');
    const tokens = join(world, approval, needText(name, 'Give this device a name.'));
    codesOf(world).delete(code);
    return tokens;
  }),

  openPost('/v1/devices/pair-request', ({ world, body, now }) => {
    const name = body<{ name: string }>().name?.trim() || 'Screen';
    const [id, secret] = [newSecret(), newSecret()];
    const word = `${WORDS[randomInt(WORDS.length)]} ${randomInt(10, 100)}`;
    requestsOf(world).set(id, { secret, word, name, until: now + LIFE_MS });
    return { id, secret, word };
  }),

  openPost('/v1/devices/pair-request/renew', (call) => {
    ownRequest(call).request.until = call.now + LIFE_MS;
  }),

  openPost('/v1/devices/pair-request/collect', (call) => {
    const { id, request } = ownRequest(call);
    if (!request.approval) return { waiting: true };
    requestsOf(call.world).delete(id);
    return join(call.world, request.approval, request.name);
  }),

  get('/v1/devices/pair-request/:id', (call) => {
    const { word, name } = unapprovedRequest(call);
    return { word, name };
  }),

  post('/v1/devices/pair-request/:id/approve', (call) => {
    unapprovedRequest(call).approval = approvalOf(call);
  }),
];
