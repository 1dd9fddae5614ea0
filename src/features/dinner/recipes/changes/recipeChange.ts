import { ApiError, type PinNeed } from '@/foundation/server/errors';
import type { Unsubscribe } from '@/foundation/signal';

/** Returns whether a grown-up's PIN was given. */
type PinAsker = (need: PinNeed, message: string) => Promise<boolean>;

/** The prompts that are ready. The latest one asks, and when it goes the one before it takes over. */
const askers: PinAsker[] = [];

export function offerRecipePinAsker(asker: PinAsker): Unsubscribe {
  askers.push(asker);
  return () => void askers.splice(askers.indexOf(asker), 1);
}

/** Sends a change. When the server wants the recipe PIN first, asks for it and sends the change once more. */
export async function recipeChange<Answer>(send: () => Promise<Answer>): Promise<Answer> {
  try {
    return await send();
  } catch (error) {
    const recipePinAsker = askers.at(-1);
    if (!(error instanceof ApiError) || error.needPin?.area !== 'recipes' || !recipePinAsker) throw error;
    if (await recipePinAsker(error.needPin, error.message)) return send();
    throw new ApiError(error.status, 'Nothing was changed.');
  }
}
