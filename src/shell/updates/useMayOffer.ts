import { usePathname } from 'expo-router';
import { useTicker } from '@/foundation/ui/hooks/useTicker';
import { inUse } from '../screenUse';
import { useSharedScreen } from '../useSharedScreen';

/**
 * Whether an update that has been `found` may be offered now: not while something would be lost by it. A kitchen screen
 * offers it on Home alone, since elsewhere it would cover buttons that children tap.
 */
export function useMayOffer(found: boolean): boolean {
  const shared = useSharedScreen();
  const path = usePathname();
  useTicker(found);
  return found && !inUse() && (!shared || path === '/home');
}
