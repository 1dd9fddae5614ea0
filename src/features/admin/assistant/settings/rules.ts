import { fmtDayAndTime } from '@/foundation/clock/familyTime';
import { dotted } from '@/foundation/words';
import { wordFor } from '../../kit/wordFor';
import {
  OUTCOME_WORDS,
  type AiChoice,
  type AiProvider,
  type AssistantConfig,
  type AssistantUse,
} from '../records';

export const providerName = ({ company, name }: AiProvider) => `${company} ${name}`;

/** Keeps the model if this provider offers it, and otherwise takes the provider's default. */
export function choiceOf({ id, models, defaultModel }: AiProvider, model: string): AiChoice {
  return { provider: id, model: models.some((offered) => offered.id === model) ? model : defaultModel };
}

/** Switching while another company's key is saved would leave the family without answers. */
export function waitsForKey({ provider, hasKey, keyFor }: AssistantConfig, wanted: string): boolean {
  return wanted !== provider && hasKey && keyFor !== wanted;
}

export function usageLine({
  at,
  who,
  kidMode,
  outcome,
  inputTokens,
  outputTokens,
  tools,
}: AssistantUse): string {
  return dotted(
    fmtDayAndTime(at),
    `${who || 'someone'}${kidMode ? ' (kid)' : ''}`,
    wordFor(OUTCOME_WORDS, outcome) ?? outcome,
    `${inputTokens + outputTokens} tokens`,
    tools.join(', '),
  );
}
