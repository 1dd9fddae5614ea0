import { useLoad } from '@/foundation/ui/hooks/useLoad';
import { loadRecipe } from './calls';

/** Loads one recipe for a sheet; `once` for a form that is filled from it. */
export function useRecipe(id: string | undefined, options?: { once: true }) {
  const load = () => loadRecipe(id ?? '');
  const { data, error, reload, fresh } = useLoad(id ?? null, load, { ...options, forEveryone: true });
  return { ...data, error, reload, fresh };
}
