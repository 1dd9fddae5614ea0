import type { Action } from '@/foundation/ui/hooks/useAction';
import { useNoticeShows } from '@/foundation/ui/hooks/useNoticeShows';
import { Outcome } from '@/foundation/ui/Outcome';

/** How the last action went, for a `Screen`'s `top`. Once it shows, it keeps its place through the next action. */
export function Notice(action: Pick<Action, 'error' | 'note' | 'busy'>) {
  const { error, note } = action;
  return <Outcome pinned error={error} note={note && `✅ ${note}`} shows={useNoticeShows(action)} />;
}
