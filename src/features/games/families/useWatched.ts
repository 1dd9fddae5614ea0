import { useLoad, type Loaded } from '@/foundation/ui/hooks/useLoad';
import { usePoll } from '@/foundation/ui/hooks/usePoll';

/**
 * `useLoad` with a poll that shows its failures, so that a player waiting for a move knows that the connection is
 * down. A successful poll also clears the last action's error.
 */
export function useWatched<Data>(key: string, load: () => Promise<Data>, everyMs: number): Loaded<Data> {
  const loaded = useLoad(key, load);
  const { data, error, fresh, setError } = loaded;

  async function poll() {
    if (await fresh()) setError('');
  }
  // The period starts afresh with each key, once its first load has ended.
  usePoll(poll, everyMs, { on: data !== undefined || !!error });
  return loaded;
}
