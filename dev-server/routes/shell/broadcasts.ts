import {
  MAX_PRESETS,
  MAX_WORDS,
  type BroadcastHook,
  type BroadcastMessage,
  type BroadcastPreset,
  type BroadcastsAnswer,
  type SendAnswer,
  type SendRequest,
  type SentBroadcast,
} from '@/shell/broadcasts/records';
import { drop } from '../../core/bin';
import { iso, MINUTE } from '../../core/clock';
import { idAfter, sendToScreens } from '../../core/commands';
import { needGrownup, needOwnPhone, needPerson } from '../../core/guards';
import type { Household, Member } from '../../core/household';
import { newId } from '../../core/ids';
import { find, needText, refuse } from '../../core/refuse';
import { get, openPost, post, put } from '../../core/route';
import { perHousehold } from '../../core/state';
import { DAD, MOM, NORA } from '../../demo';
import { policyOf } from '../smarthome/policy';

/** A phone that has just opened the app is shown messages up to this old. */
const FRESH_MS = 2 * MINUTE;

interface Sent {
  message: BroadcastMessage;
  at: number;
  /** Whose phones get it. */
  personIds: string[];
  relayed?: boolean;
}

const sentOf = perHousehold((household): Sent[] => {
  if (!household.isDemo) return [];
  const yesterday = (id: number, time: string, text: string, from?: Member, to?: Member): Sent => ({
    message: { id, text, speak: true, urgent: false, from: from?.name, to: to && [to.name] },
    at: household.at(household.today(-1), time),
    personIds: [],
  });
  return [
    yesterday(1, '16:40', 'Your ride to soccer is here.', DAD, NORA),
    yesterday(2, '18:05', 'Dinner’s ready!', MOM),
    // From the house itself, through a link.
    yesterday(3, '19:20', 'The washing machine is done.'),
  ];
});

const presetsOf = perHousehold((): { presets: BroadcastPreset[] } => ({
  presets: [
    { key: 'dinner', label: '🍽️ Dinner', text: 'Dinner’s ready!', announce: true },
    { key: 'leaving', label: '🚗 Leaving', text: 'We leave in five minutes. Shoes on!', announce: false },
    { key: 'bedtime', label: '🌙 Bedtime', text: 'Time to get ready for bed.', announce: false },
  ],
}));

const hooksOf = perHousehold((): (BroadcastHook & { secret: string })[] => []);

function needWords(text: unknown): string {
  const words = needText(text, 'Type a message first.');
  return words.length <= MAX_WORDS ? words : refuse(400, 'That message is too long.');
}

function fanOut(household: Household, request: Partial<SendRequest>, sender?: Member): SendAnswer {
  const { to = 'all', speak = true, urgent = false, relay = true } = request;
  const chosen = to === 'all' ? undefined : to.map((id) => find(household.people, id, 'person'));
  const personIds = (chosen ?? household.people).map(({ id }) => id).filter((id) => id !== sender?.id);
  const sent = sentOf(household);
  const message: BroadcastMessage = {
    id: idAfter(household, sent.at(-1)?.message.id),
    text: needWords(request.text),
    from: sender?.name ?? null,
    to: chosen?.map(({ name }) => name),
    speak,
    urgent,
    relay,
  };
  sent.push({ message, at: household.now(), personIds });
  const toScreens = !chosen || request.screens === true;
  return {
    people: personIds.length,
    screens: toScreens && sendToScreens(household, 'broadcast', message) > 0,
  };
}

export const broadcastRoutes = [
  post('/v1/broadcast', (call) => fanOut(call.household, call.body<SendRequest>(), needGrownup(call))),

  get('/v1/broadcasts', (call): BroadcastsAnswer => {
    const { after } = call.query;
    const { id } = needPerson(call);
    const mine = sentOf(call.household).filter(({ personIds }) => personIds.includes(id));
    const news = mine.filter(({ message, at }) =>
      after ? message.id > Number(after) : call.now - at < FRESH_MS,
    );
    return { messages: news.map(({ message }) => message), last: mine.at(-1)?.message.id ?? 0 };
  }),

  post('/v1/broadcast/:id/relay', ({ household, device, shared, params }) => {
    if (!shared) refuse(403, 'Only kitchen screens pass messages on.');
    const sent = sentOf(household).find(({ message }) => String(message.id) === params.id);
    const relayId = policyOf(household).announce?.relay ?? device?.id;
    if (!sent?.message.relay || sent.relayed || relayId !== device?.id) return { relay: false };
    sent.relayed = true;
    return { relay: true };
  }),

  get('/v1/broadcast/history', (call) => {
    needGrownup(call);
    const history = sentOf(call.household).map(({ message, at }): SentBroadcast => {
      const { id, from, to, urgent, text } = message;
      return { id, at: iso(at), from, toAll: !to, toNames: to ?? [], urgent, text };
    });
    return { history: history.reverse() };
  }),

  get('/v1/broadcast/presets', (call) => {
    needGrownup(call);
    return presetsOf(call.household);
  }),

  put('/v1/broadcast/presets', (call) => {
    needGrownup(call);
    const { presets } = call.body<{ presets: BroadcastPreset[] }>();
    if (!Array.isArray(presets) || presets.length > MAX_PRESETS)
      refuse(400, 'Keep 20 quick messages at most.');
    const keys = new Set(presets.map(({ key }) => key).filter((key) => /^[a-z0-9_-]+$/.test(key)));
    if (keys.size < presets.length) refuse(400, 'Each quick message needs a name of its own.');
    presetsOf(call.household).presets = presets.map(({ key, label, text, announce }) => ({
      key,
      label: label.trim() || key,
      text: needWords(text),
      announce: announce === true,
    }));
    return presetsOf(call.household);
  }),

  get('/v1/broadcast/hooks', (call) => {
    needGrownup(call);
    return { hooks: hooksOf(call.household).map(({ id, name, lastUsed }) => ({ id, name, lastUsed })) };
  }),

  post('/v1/broadcast/hooks', (call) => {
    needOwnPhone(call);
    const name = needText(call.body<BroadcastHook>().name, 'Give the link a name.');
    const secret = crypto.randomUUID();
    hooksOf(call.household).push({ id: newId('hook'), name, lastUsed: null, secret });
    return { path: `/v1/hooks/${secret}` };
  }),

  post('/v1/broadcast/hooks/:id/revoke', (call) => {
    needGrownup(call);
    const hooks = hooksOf(call.household);
    drop(hooks, find(hooks, call.params.id, 'link'));
  }),

  /** What Home Assistant calls, with the `key` of a quick message. */
  openPost('/v1/hooks/:secret', ({ world, params, body, now }) => {
    for (const household of world.households) {
      const hook = hooksOf(household).find(({ secret }) => secret === params.secret);
      if (!hook) continue;
      const { key } = body<BroadcastPreset>();
      const preset = presetsOf(household).presets.find((quick) => quick.key === key);
      if (!preset) refuse(404, 'There is no quick message of that name.');
      hook.lastUsed = iso(now);
      return fanOut(household, { text: preset.text, relay: preset.announce === true });
    }
    refuse(404, 'That link is off.');
  }),
];
