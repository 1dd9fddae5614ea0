import { api, post } from '@/foundation/server/api';
import { path } from '@/foundation/server/path';
import type {
  AssistantAnswer,
  AssistantChoices,
  AssistantConfig,
  AssistantMessage,
  AssistantStatus,
  KeptQuestion,
} from './records';

const SETTINGS = '/v1/assistant/settings';
const ANSWER_WAIT_MS = 120_000;

export const loadConfig = () => api<AssistantConfig>(SETTINGS);

export const loadHistory = async () => (await api<{ items: KeptQuestion[] }>('/v1/assistant/history')).items;

export function saveChoices(choices: AssistantChoices, apiKey?: string) {
  const { provider, model, kidsCanAsk, keepHistory, monthlyCap } = choices;
  return post(SETTINGS, { provider, model, kidsCanAsk, keepHistory, monthlyCap, apiKey });
}

/** Without a typed key, the server tests the saved one. */
export async function testKey(provider: string, apiKey?: string): Promise<string> {
  const json = apiKey ? { provider, apiKey } : {};
  return (await post<{ message: string }>('/v1/assistant/test', json, { onlyAsks: true })).message;
}

export const deleteKey = () => post('/v1/assistant/key/delete', {});

export const deleteQuestion = (id: string) => post(path`/v1/assistant/history/${id}/delete`, {});

export const clearHistory = () => post('/v1/assistant/history/clear', {});

export const loadStatus = () => api<AssistantStatus>('/v1/assistant/status');

export const askAssistant = (messages: AssistantMessage[]) =>
  api<AssistantAnswer>('/v1/assistant/ask', {
    method: 'POST',
    json: { messages },
    timeoutMs: ANSWER_WAIT_MS,
    onlyAsks: true,
  });
