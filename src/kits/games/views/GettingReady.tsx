import { Err, P } from '@/foundation/ui/text';

/** A game screen's body until it knows who may play. */
export function GettingReady({ error }: { error?: string }) {
  return (
    <>
      <Err msg={error} />
      <P muted>Getting ready…</P>
    </>
  );
}
