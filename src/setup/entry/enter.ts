import { sessionActions } from '@/foundation/session/session';
import { startOver } from '@/foundation/ui/navigation';

/** Goes into the app on a device that has just been given its tokens. */
export async function enter(next?: string | null): Promise<void> {
  await sessionActions.reload();
  startOver(next ?? '/home');
}
