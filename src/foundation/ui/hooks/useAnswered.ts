import type { Loaded } from './useLoad';
import { useLast } from './useLast';

/** Whether an answer or a failure has come. What a late answer would push down under a finger waits for it. */
export function useAnswered({ data, error }: Pick<Loaded<unknown>, 'data' | 'error'>): boolean {
  return !!useLast(data !== undefined || !!error || undefined);
}
