import { useState } from 'react';
import { useSession } from '@/foundation/session/session';
import { P } from '@/foundation/ui/text';
import { ShareName } from '@/kits/family/ShareName';

export type MyName = ReturnType<typeof useMyName>;

/** The name that the other family will call this grown-up. Both forms show the same one. */
export function useMyName() {
  const { me, reload } = useSession();
  const [typed, type] = useState<string | null>(null);
  const own = me?.me?.name ?? '';
  const shown = typed ?? (me?.me?.shareName || own);
  const forget = () => type(null);

  /** Call after the server has saved the name: reloads the session and drops the draft, unless it was typed since. */
  async function sent() {
    await reload();
    type((now) => (now === typed ? null : now));
  }

  return { own, shown, type, forget, sent, toSend: { shareName: shown.trim() || null } };
}

export function CallMe({ name }: { name: MyName }) {
  return (
    <>
      <P bold>🙂 What should they call you?</P>
      <ShareName label="Your name for them" name={name.own} v={name.shown} onChange={name.type} />
    </>
  );
}
