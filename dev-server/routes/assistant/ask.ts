import type {
  AssistantAnswer,
  AssistantMessage,
  AssistantOutcome,
  AssistantStatus,
} from '@/features/admin/assistant/records';
import { MINUTE } from '../../core/clock';
import { newId } from '../../core/ids';
import { find, needText, refuse } from '../../core/refuse';
import { get, post, type Call } from '../../core/route';
import { logActivity, signature } from '../admin/activity/log';
import { PROVIDERS } from './providers';
import { replyTo } from './script';
import { assistantOf, usedSince, usedThisMonth, whyNotAsk } from './state';

const MOST_A_MINUTE = 10;
const LETTERS_PER_TOKEN = 4;
const CONFESSION = 'I’m the demo’s scripted assistant, not a real AI.';

const tokensIn = (text: string) => Math.ceil(text.length / LETTERS_PER_TOKEN);

function statusOf(call: Call): AssistantStatus {
  const { provider, keepHistory } = assistantOf(call.household).choices;
  const { name, company } = find(PROVIDERS, provider, 'AI');
  const reason = whyNotAsk(call);
  return { canAsk: !reason, reason, kidMode: call.role !== 'grownup', provider: name, company, keepHistory };
}

function needAllowance({ household, now }: Call): void {
  if (usedThisMonth(household) >= assistantOf(household).choices.monthlyCap)
    refuse(429, 'Your family has used up this month’s questions.');
  if (usedSince(household, now - MINUTE) >= MOST_A_MINUTE)
    refuse(429, 'That’s a lot of questions. Wait a minute.');
}

function ask(call: Call): AssistantAnswer {
  const { household, now } = call;
  const { reason, kidMode, company, provider, keepHistory } = statusOf(call);
  if (reason) refuse(403, reason);
  needAllowance(call);
  const { messages = [] } = call.body<{ messages: AssistantMessage[] }>();
  const question = needText(messages.at(-1)?.text, 'Type a question first.');
  const { key, uses, kept } = assistantOf(household);
  const asking = { id: newId('question'), at: now, who: signature(call.grant) };

  function count(outcome: AssistantOutcome, answer = '', tools: string[] = []) {
    const inputTokens = tokensIn(JSON.stringify(messages));
    uses.unshift({ ...asking, kidMode, outcome, inputTokens, outputTokens: tokensIn(answer), tools });
  }

  if (!key?.works) {
    count('key_refused');
    refuse(400, `${company} refused the key. A grown-up can change it in Admin.`);
  }
  const { text, tool, change } = replyTo({ call, who: asking.who, app: provider }, question);
  const answer = messages.length === 1 ? `${CONFESSION} ${text}` : text;
  count('ok', answer, tool ? [tool] : []);
  if (keepHistory) kept.unshift({ ...asking, question, answer });
  if (!change) return { answer };
  logActivity(household, 'assistant_write', asking.who, { tool });
  return { answer, changes: [{ id: change.id, summary: change.summary }] };
}

export const askRoutes = [get('/v1/assistant/status', statusOf), post('/v1/assistant/ask', ask)];
