import { Card } from '@/foundation/ui/layout';
import { Err } from '@/foundation/ui/text';
import { useOthersStillIn } from './signOutAll';

/** Warns on the welcome screen that "Sign out everywhere" did not go through. */
export function OthersStillIn() {
  if (!useOthersStillIn()) return null;
  return (
    <Card hot>
      <Err msg="You’re signed out here, but your other devices were not signed out. When you’re online, sign in and choose “Sign out everywhere” again." />
    </Card>
  );
}
