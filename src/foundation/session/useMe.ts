import type { MeRecord } from './records';
import { useSession } from './session';

/** The session record, for screens behind the sign-in: the root layout draws those only while one is held. */
export function useMe(): MeRecord {
  const { me } = useSession();
  if (!me) throw new Error('useMe while signed out');
  return me;
}
