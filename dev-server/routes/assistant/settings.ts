import type { AssistantChoices, AssistantConfig } from '@/features/admin/assistant/records';
import { drop } from '../../core/bin';
import { needGrownup } from '../../core/guards';
import { find, needNumber, refuse } from '../../core/refuse';
import { get, post, type Call } from '../../core/route';
import { PROVIDERS } from './providers';
import { assistantOf, usedThisMonth, type SavedKey } from './state';

const SHORTEST_KEY = 12;
const RECENT_USES = 20;

type SettingsBody = AssistantChoices & { apiKey: string };

function grownupsAssistant(call: Call) {
  needGrownup(call);
  return assistantOf(call.household);
}

/** The key that came with the request, or else the saved one. */
function keyIn(call: Call): SavedKey | null {
  const { provider, apiKey } = call.body<SettingsBody>();
  if (apiKey === undefined) return assistantOf(call.household).key;
  const key = apiKey.trim();
  if (key.length < SHORTEST_KEY) refuse(400, 'That is too short for an API key. Paste the whole key.');
  return {
    provider: find(PROVIDERS, provider, 'AI').id,
    last4: key.slice(-4),
    works: !key.includes('wrong'),
  };
}

export const assistantSettingsRoutes = [
  get('/v1/assistant/settings', (call): AssistantConfig => {
    const { choices, key, uses } = grownupsAssistant(call);
    return {
      ...choices,
      hasKey: !!key,
      keyFor: key?.provider ?? '',
      last4: key?.last4 ?? '',
      serverReady: true,
      usedThisMonth: usedThisMonth(call.household),
      providers: PROVIDERS,
      recent: uses.slice(0, RECENT_USES),
    };
  }),

  post('/v1/assistant/settings', (call) => {
    const assistant = grownupsAssistant(call);
    const body = call.body<SettingsBody>();
    const { id, company, models } = find(PROVIDERS, body.provider, 'AI');
    const key = keyIn(call);
    if (key && key.provider !== id) refuse(400, `Paste a key from ${company} first.`);
    assistant.choices = {
      provider: id,
      model: find(models, body.model, 'model').id,
      kidsCanAsk: body.kidsCanAsk === true,
      keepHistory: body.keepHistory === true,
      monthlyCap: needNumber(body.monthlyCap, 0, 99_999, 'The limit is a number up to 99999.'),
    };
    assistant.key = key;
    if (!assistant.choices.keepHistory) assistant.kept = [];
  }),

  post('/v1/assistant/test', (call) => {
    needGrownup(call);
    const key = keyIn(call) ?? refuse(400, 'Paste a key first.');
    const { company } = find(PROVIDERS, key.provider, 'AI');
    if (!key.works) refuse(400, `${company} refused that key.`);
    return { message: `The key works in this demo, which never calls ${company}.` };
  }),

  post('/v1/assistant/key/delete', (call) => {
    grownupsAssistant(call).key = null;
  }),

  get('/v1/assistant/history', (call) => ({ items: grownupsAssistant(call).kept })),

  post('/v1/assistant/history/:id/delete', (call) => {
    const { kept } = grownupsAssistant(call);
    drop(kept, find(kept, call.params.id, 'question'));
  }),

  post('/v1/assistant/history/clear', (call) => {
    grownupsAssistant(call).kept = [];
  }),
];
