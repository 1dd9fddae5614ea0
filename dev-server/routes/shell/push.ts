import { createECDH } from 'node:crypto';
import type { NativeRegistration, PushKey, TimerPush } from '@/shell/push/records';
import { needPerson } from '../../core/guards';
import { needOneOf, needText, refuse } from '../../core/refuse';
import { del, get, post, type Call } from '../../core/route';
import { perHousehold, perWorld } from '../../core/state';

/** A real key, as browsers check its form. Nothing is ever sent with it. */
export const pushKeyOf = perWorld((): PushKey => ({
  native: true,
  publicKey: createECDH('prime256v1').generateKeys('base64url'),
}));

/** `targets` holds the person of each app token and browser endpoint; `timers` is by key. */
export const pushesOf = perHousehold(() => ({
  targets: new Map<string, string>(),
  timers: new Map<string, TimerPush>(),
}));

function needOwnDevice(call: Call): string {
  return call.shared ? refuse(403, 'Kitchen screens take no notifications.') : needPerson(call).id;
}

function addTarget(call: Call, target: unknown): void {
  pushesOf(call.household).targets.set(needText(target, 'Say where to send them.'), needOwnDevice(call));
}

function dropTarget(call: Call, target: unknown): void {
  needOwnDevice(call);
  pushesOf(call.household).targets.delete(String(target));
}

export const pushRoutes = [
  get('/v1/push/key', ({ world }) => pushKeyOf(world)),

  post('/v1/push/native', (call) => {
    const { token, platform } = call.body<NativeRegistration>();
    needOneOf(platform, ['android'], 'Only Android phones take notifications.');
    addTarget(call, token);
  }),
  post('/v1/push/native/off', (call) => dropTarget(call, call.body<NativeRegistration>().token)),
  post('/v1/push/subscribe', (call) => addTarget(call, call.body<{ endpoint: string }>().endpoint)),
  post('/v1/push/unsubscribe', (call) => dropTarget(call, call.body<{ endpoint: string }>().endpoint)),

  post('/v1/push/test', (call) => ({
    sent: [...pushesOf(call.household).targets.values()].includes(needOwnDevice(call)),
  })),

  post('/v1/push/timers', (call) => {
    needOwnDevice(call);
    const { key = '', title = '', endsAt = '' } = call.body<TimerPush>();
    if (!/^[a-z0-9]{1,40}$/.test(key) || !title || !Date.parse(endsAt)) refuse(400, 'That isn’t a timer.');
    pushesOf(call.household).timers.set(key, { key, title, endsAt });
  }),

  del('/v1/push/timers/:key', (call) => {
    needOwnDevice(call);
    pushesOf(call.household).timers.delete(call.params.key);
  }),
];
