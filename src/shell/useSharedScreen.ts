import { useState } from 'react';
import { useSession } from '@/foundation/session/session';

/** Whether this is a kitchen screen. A kid's turn counts too, if the device had no person before it. */
export function useSharedScreen(): boolean {
  const { me } = useSession();
  const [wasDevice, setWasDevice] = useState(false);
  if (me?.role === 'device' && !wasDevice) setWasDevice(true);
  if (!me && wasDevice) setWasDevice(false);
  return !!me && (me.shared || me.role === 'device' || (me.role === 'kid' && wasDevice));
}
