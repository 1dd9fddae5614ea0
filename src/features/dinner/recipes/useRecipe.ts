import { useLast } from '@/foundation/ui/hooks/useLast';
import { useLoad } from '@/foundation/ui/hooks/useLoad';
import { loadRecipe } from './calls';

/** One recipe, for the life of a sheet. It stays up while a grown-up's turn begins and it is loaded anew. */
export function useRecipe(id: string | undefined) {
  const { data, error, reload } = useLoad(id ?? null, () => loadRecipe(id ?? ''), { once: true });
  return { ...useLast(data), error, reload };
}
