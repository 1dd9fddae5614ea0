import { api, post } from '@/foundation/server/api';
import { useLoad } from '@/foundation/ui/hooks/useLoad';
import { loadPlaces } from '../places/calls';
import { loadRecipes } from '../recipes/calls';
import type { DinnerHistoryEntry, Kitchen, PickKind } from './records';

const HISTORY = '/v1/dinner/history';

async function loadKitchen(): Promise<Kitchen> {
  const [recipes, places, { history }] = await Promise.all([
    loadRecipes(),
    loadPlaces(),
    api<{ history: DinnerHistoryEntry[] }>(HISTORY),
  ]);
  return { recipes, places, history };
}

export const useKitchen = () => useLoad('dinner', loadKitchen, { forEveryone: true });
export const acceptPick = (kind: PickKind, id: string) => post(HISTORY, { kind, id });
