import { peek } from '@/foundation/offline/offline';
import { api, post } from '@/foundation/server/api';
import { path } from '@/foundation/server/path';
import { useLoad } from '@/foundation/ui/hooks/useLoad';
import { setListLeft } from '../kit/listLeft';
import type {
  FromRecipes,
  ItemDraft,
  RecipeRemoval,
  ShoppingItem,
  ShoppingList,
  ShoppingRecipe,
} from './records';

const LIST = '/v1/dinner/shopping';

export const idsOf = ({ id, ids }: ShoppingItem) => (ids?.length ? ids : [id]);

async function loadList(): Promise<ShoppingList> {
  const list = await api<ShoppingList>(LIST);
  setListLeft(list.open);
  return list;
}

export const useShopping = () => useLoad(LIST, loadList, { copy: () => peek<ShoppingList>(LIST) });
export const addLine = (text: string) => post(LIST, { text });
export const restoreLines = (ids: string[]) => post('/v1/dinner/shopping/restore', { ids });
export const clearLines = (all: boolean) => post<{ ids: string[] }>('/v1/dinner/shopping/clear', { all });
export const moveToPantry = () => post('/v1/dinner/shopping/to-pantry');

export const toggleLine = (item: ShoppingItem) =>
  Promise.all(idsOf(item).map((id) => post(path`/v1/dinner/shopping/${id}/check`, { on: !item.checked })));

export async function deleteLines(ids: string[]): Promise<void> {
  for (const id of ids) await post(path`/v1/dinner/shopping/${id}/delete`);
}

/** Saves the edited line, and deletes the other stored lines that were merged into it. */
export async function saveLine(item: ShoppingItem, draft: ItemDraft): Promise<void> {
  await post(path`/v1/dinner/shopping/${item.id}`, draft);
  await deleteLines(idsOf(item).filter((id) => id !== item.id));
}

export const addRecipes = (body: FromRecipes) =>
  post<{ added?: number }>('/v1/dinner/shopping/from-recipes', body);
export const removeRecipe = ({ recipeId, title }: ShoppingRecipe) =>
  post<RecipeRemoval>('/v1/dinner/shopping/remove-recipe', { recipeId, title });
export const undoRemoveRecipe = ({ undo }: RecipeRemoval) =>
  post('/v1/dinner/shopping/recipe-undo', { undo });
