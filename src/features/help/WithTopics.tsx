import { createContext, use, useEffect, useState, type ReactNode } from 'react';
import { ActivityIndicator } from 'react-native';
import { NEEDS_INTERNET } from '@/foundation/server/errors';
import { Err } from '@/foundation/ui/text';
import { c } from '@/foundation/ui/theme';

type Topics = typeof import('./topics');

const TopicsContext = createContext<Topics | null>(null);
let loadedBefore: Topics | null = null;

/** Draws its children once the help pages have been loaded. */
export function WithTopics({ children }: { children: ReactNode }) {
  const [topics, setTopics] = useState(loadedBefore);
  // Only a browser that has never fetched the pages can fail to load them.
  const [failed, setFailed] = useState(false);

  useEffect(() => {
    import('./topics').then(
      (loaded) => setTopics((loadedBefore ??= loaded)),
      () => setFailed(true),
    );
  }, []);

  if (topics) return <TopicsContext value={topics}>{children}</TopicsContext>;
  return failed ? (
    <Err msg={NEEDS_INTERNET} />
  ) : (
    <ActivityIndicator size="large" color={c.tomato} aria-label="Loading" />
  );
}

export function useTopics(): Topics {
  const topics = use(TopicsContext);
  if (!topics) throw new Error('useTopics outside WithTopics');
  return topics;
}
