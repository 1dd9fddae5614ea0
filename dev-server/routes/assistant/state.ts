import type { AssistantChoices, AssistantUse, KeptQuestion } from '@/features/admin/assistant/records';
import type { Household } from '../../core/household';
import type { Call } from '../../core/route';
import { perHousehold } from '../../core/state';
import { FIRST_PROVIDER } from './providers';

/** All that is kept of an API key. */
export interface SavedKey {
  provider: string;
  last4: string;
  works: boolean;
}

interface Assistant {
  choices: AssistantChoices;
  key: SavedKey | null;
  /** Both newest first. */
  uses: (AssistantUse & { at: number })[];
  kept: KeptQuestion[];
}

export const assistantOf = perHousehold(({ isDemo }): Assistant => {
  const { id: provider, defaultModel: model } = FIRST_PROVIDER;
  return {
    choices: { provider, model, kidsCanAsk: isDemo, keepHistory: false, monthlyCap: 300 },
    key: isDemo ? { provider, last4: 'demo', works: true } : null,
    uses: [],
    kept: [],
  };
});

export const usedSince = (household: Household, moment: number) =>
  assistantOf(household).uses.filter(({ at }) => at >= moment).length;

export const usedThisMonth = (household: Household) =>
  usedSince(household, household.local().startOf('month').toMillis());

/** Nothing when the caller may ask. */
export function whyNotAsk({ household, role }: Call): string | undefined {
  const { key, choices } = assistantOf(household);
  if (!household.settings.features.assistant) return 'Your family doesn’t have Ask Hobri.';
  if (!key) return 'Ask Hobri isn’t set up yet. A grown-up needs to save an API key first.';
  if (role !== 'grownup' && !choices.kidsCanAsk) return 'Ask Hobri is for grown-ups in your family.';
  return undefined;
}
