import { useLast } from '@/foundation/ui/hooks/useLast';
import { useLoad } from '@/foundation/ui/hooks/useLoad';
import { loadRecipe } from './calls';

/** Loads one recipe for a sheet. The recipe stays on screen while the start of a grown-up's turn reloads it. */
export function useRecipe(id: string | undefined) {
  const { data, error, reload } = useLoad(id ?? null, () => loadRecipe(id ?? ''), { once: true });
  return { ...useLast(data), error, reload };
}
