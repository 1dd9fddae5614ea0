import { post } from '@/foundation/server/api';
import { path } from '@/foundation/server/path';
import { useSwr } from '@/foundation/ui/hooks/useLoad';
import type { RecipeChangeList } from '../records';
import { recipeChange } from './recipeChange';

export const useRecipeChanges = () => useSwr<RecipeChangeList>('/v1/dinner/recipe-changes');

export const undoChange = (changeId: string) =>
  recipeChange(() => post<{ recipeId: string }>(path`/v1/dinner/recipe-changes/${changeId}/undo`));

/** The server then lets changes through for some minutes. The app keeps nothing of the PIN. */
export const giveRecipePin = (grownupId: string, pin: string) =>
  post('/v1/dinner/httosh-crl', { grownupId, pin }, { onlyAsks: true });

export const setPinRule = (on: boolean) => recipeChange(() => post('/v1/dinner/httosh-crl-rule', { on }));
