import { useState } from 'react';
import { useMe } from '@/foundation/session/useMe';
import { mayGoOn } from '@/foundation/ui/edit/useWriter';

/**
 * Counts the conversations at this screen. Another begins when whoever was asking leaves it to somebody who may not go
 * on with what they wrote: it must neither be read there nor go to the AI with the next question.
 */
export function useConversation(): number {
  const me = useMe();
  const [seen, setSeen] = useState({ me, conversation: 0 });
  if (seen.me !== me) setSeen({ me, conversation: seen.conversation + (mayGoOn(me, seen.me) ? 0 : 1) });
  return seen.conversation;
}
