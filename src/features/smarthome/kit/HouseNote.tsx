import { Err, P } from '@/foundation/ui/text';
import { CANT_REACH } from '../client/errors';
import type { LiveConnection } from '../link/useLive';
import { CONNECTING, DEVICE_KEY_REFUSED } from './words';

/** Says why a page shows nothing of the house, or what may be old. */
export function HouseNote({ live, status, msg, nothing }: LiveConnection & { nothing: string | null }) {
  if (status === 'auth') return <Err msg={DEVICE_KEY_REFUSED} />;
  if (status === 'down' || (status === 'connecting' && msg)) return <P muted>{msg ?? CANT_REACH}</P>;
  // What hasn't been read yet is unknown, and not empty.
  return nothing && <P muted>{live && status !== 'connecting' ? nothing : CONNECTING}</P>;
}
