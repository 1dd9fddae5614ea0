import { post } from '@/foundation/server/api';
import { path } from '@/foundation/server/path';
import { useSwr } from '@/foundation/ui/hooks/useLoad';
import type { RecipeShareFamily, SharedRecipe, ShareOutcome } from '../records';

export const useShareFamilies = () =>
  useSwr<{ families: RecipeShareFamily[] }>('/v1/dinner/recipe-shares/families');

export const useSharedRecipes = () =>
  useSwr<{ shares: SharedRecipe[] }>('/v1/dinner/recipe-shares', { forEveryone: true });

export const sendRecipe = (id: string, families: string[]) =>
  post<ShareOutcome>(path`/v1/dinner/recipes/${id}/share`, { families });

export const answerShare = (id: string, action: 'save' | 'decline') =>
  post(path`/v1/dinner/recipe-shares/${id}/${action}`);
