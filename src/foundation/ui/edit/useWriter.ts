import { useState } from 'react';
import type { MeRecord } from '@/foundation/session/records';

/** What nobody wrote as themselves is anybody's. */
export const mayGoOn = (me: MeRecord, writer: MeRecord): boolean =>
  me.role === 'grownup' || writer.role === 'device' || me.me?.id === writer.me?.id;

/**
 * The record to draw a screen with. While something on it is unsaved, a kitchen screen keeps to the record of whoever
 * began that: for anybody else it would load afresh or refuse them, and the draft would go.
 */
export function useWriter(me: MeRecord | null, unsaved: boolean): MeRecord | null {
  const [writer, setWriter] = useState(me);
  const keeps = unsaved && !!me?.shared && !!writer && me.me?.id !== writer.me?.id;
  const next = keeps ? writer : me;
  if (next !== writer) setWriter(next);
  return next;
}
