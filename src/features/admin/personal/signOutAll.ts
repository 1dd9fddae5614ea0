import { create } from 'zustand';
import { onSession, sessionActions } from '@/foundation/session/session';
import { logOutAll } from './calls';

/** True from a sign-out that reached only this device until the next sign-in. */
export const useOthersStillIn = create(() => false);

function warnUntilSignedIn(): void {
  useOthersStillIn.setState(true);
  const stop = onSession((me) => {
    if (!me) return;
    useOthersStillIn.setState(false);
    stop();
  });
}

/** Ends the person's sign-in on every device. This one is signed out and emptied whatever the server says. */
export async function signOutAll(): Promise<void> {
  // The sign-out call can't renew an expired token, so reload the session first, which does.
  await sessionActions.reload();
  const reached = await logOutAll().then(
    () => true,
    () => false,
  );
  await sessionActions.signOut();
  if (!reached) warnUntilSignedIn();
}
