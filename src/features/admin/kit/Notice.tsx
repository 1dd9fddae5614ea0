import { useState } from 'react';
import type { Action } from '@/foundation/ui/hooks/useAction';
import { Outcome } from '@/foundation/ui/Outcome';

/** How the last action went, for a `Screen`'s `top`. Once it shows, it keeps its place through the next action. */
export function Notice({ error, note, busy }: Pick<Action, 'error' | 'note' | 'busy'>) {
  const [showing, setShowing] = useState(false);
  const saving = busy && showing && !error && !note;
  const shows = saving || !!error || !!note;
  if (shows !== showing) setShowing(shows);
  return <Outcome pinned error={error} note={note && `✅ ${note}`} saving={saving} />;
}
