import { useEffect, useState, type ComponentType } from 'react';
import { useAction } from '@/foundation/ui/hooks/useAction';
import { useStable } from '@/foundation/ui/hooks/useStable';

export type FetchView<Props> = () => Promise<ComponentType<Props>>;

/** Fetches a view's code at once. `fetched` answers whether it is there, and tries again after a failure. */
export function useFetchedView<Props>(fetchView: FetchView<Props>) {
  const [{ View }, setView] = useState<{ View?: ComponentType<Props> }>({});
  const { error, run } = useAction();
  const fetched = useStable(async () => !!View || run(async () => setView({ View: await fetchView() })));
  useEffect(() => void fetched(), [fetched]);
  return { View, error, fetched };
}
