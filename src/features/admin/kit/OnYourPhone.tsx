import { useSession } from '@/foundation/session/session';
import { Card } from '@/foundation/ui/layout';
import { H, P } from '@/foundation/ui/text';

/** Shown in place of a task that is not allowed in a turn or a support session. `what` names the task. */
export function OnYourPhone({ what }: { what: string }) {
  const { me } = useSession();
  return (
    <Card>
      <H>📱 On your phone</H>
      <P>
        {me?.support
          ? `${what} is for the family only, on their own phone.`
          : `${what} is done on your own phone: open Hobri there (signed in as you), then Admin.`}
      </P>
    </Card>
  );
}
