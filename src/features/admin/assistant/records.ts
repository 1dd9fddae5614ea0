/** An AI company that the server offers. */
export interface AiProvider {
  id: string;
  company: string;
  /** What the company calls its AI. */
  name: string;
  models: { id: string; label: string }[];
  defaultModel: string;
  /** The company's page where a key is made. */
  keyUrl: string;
  keyHint: string;
}

export const OUTCOME_WORDS = {
  ok: 'answered',
  refused: 'the AI said no',
  too_many_rounds: 'too many steps',
  key_refused: 'key refused',
  provider_busy: 'AI busy or no credit',
  no_credit: 'no credit',
  model_missing: 'model not found',
  provider_down: 'AI company down',
  provider_error: 'AI error',
  timeout: 'too slow',
  network: 'no connection',
  error: 'error',
};

export type AssistantOutcome = keyof typeof OUTCOME_WORDS;

/** One recent question, without its words. */
export interface AssistantUse {
  id: string;
  at: string | number;
  who?: string | null;
  kidMode: boolean;
  /** An `AssistantOutcome`, or a code that is newer than this app. */
  outcome: string;
  inputTokens: number;
  outputTokens: number;
  tools: string[];
}

export interface KeptQuestion {
  id: string;
  at: string | number;
  who?: string | null;
  question: string;
  answer: string;
}

export interface AiChoice {
  provider: string;
  model: string;
}

/** Every save sends all of these. */
export interface AssistantChoices extends AiChoice {
  kidsCanAsk: boolean;
  keepHistory: boolean;
  /** Questions a month, for the whole family. */
  monthlyCap: number;
}

/** The answer of GET /v1/assistant/settings. The key itself never comes back. */
export interface AssistantConfig extends AssistantChoices {
  hasKey: boolean;
  /** The provider that the saved key belongs to. */
  keyFor: string;
  last4: string;
  /** The server has a key of its own to lock API keys with. */
  serverReady: boolean;
  usedThisMonth: number;
  providers: AiProvider[];
  recent: AssistantUse[];
}

export interface AssistantStatus {
  canAsk: boolean;
  /** Why not, in the server's words. */
  reason?: string | null;
  /** Questions only, with simpler answers. */
  kidMode: boolean;
  /** The AI's name. */
  provider: string;
  company: string;
  keepHistory: boolean;
}

/** Its `id` is that of the change log's entry. */
interface AssistantChange {
  id: string;
  summary: string;
  /** Set on this device, once its Undo has gone through. */
  undone?: boolean;
}

export interface AssistantMessage {
  role: 'user' | 'assistant';
  text: string;
}

export interface AssistantTurn extends AssistantMessage {
  changes?: AssistantChange[] | null;
}

export interface AssistantAnswer {
  answer: string;
  changes?: AssistantChange[] | null;
}
