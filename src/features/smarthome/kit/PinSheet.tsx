import { useState } from 'react';
import { WhoChips } from '@/foundation/pins/WhoChips';
import { PinPad } from '@/foundation/pins/PinPad';
import { isGrownupWithPin } from '@/foundation/session/people';
import type { Person } from '@/foundation/session/records';
import { usePeople } from '@/foundation/session/usePeople';
import { Btn } from '@/foundation/ui/Btn';
import { useAction } from '@/foundation/ui/hooks/useAction';
import { useFocusedNow } from '@/foundation/ui/hooks/useFocused';
import { NotLoaded } from '@/foundation/ui/NotLoaded';
import { Dialog } from '@/foundation/ui/overlay/Dialog';
import { Err, P } from '@/foundation/ui/text';
import { checkGrownupPin } from '../policy/calls';
import type { GateKind, GrownupApproval } from '../policy/records';

interface Props {
  why: string;
  kind: GateKind;
  onOk: (approval: GrownupApproval) => void;
  onCancel: () => void;
}

/** Has the server check a grown-up's PIN on a kid's own phone, where no turn can start. */
export function PinSheet({ why, kind, onOk, onCancel }: Props) {
  const people = usePeople({ watch: true });
  const grownups = people.data?.filter(isGrownupWithPin) ?? [];
  const [chosen, setChosen] = useState<Person | null>(null);
  const { busy, error, run } = useAction();
  const open = useFocusedNow();

  async function submit(approval: GrownupApproval) {
    const accepted = await run(() => checkGrownupPin(approval, kind));
    // Cancel also works while the PIN is being checked.
    if (accepted && open.current) onOk(approval);
  }

  const title = chosen ? `${chosen.name}, type your PIN` : '🔑 Grown-up, please';
  return (
    <Dialog title={title} role="alertdialog" maxWidth={380} onClose={onCancel}>
      {chosen ? (
        <PinPad
          onSubmit={(pin) => submit({ grownupId: chosen.id, pin })}
          onCancel={onCancel}
          err={error}
          busy={busy}
        />
      ) : (
        <>
          <P muted>{why}</P>
          {!people.data && <NotLoaded quiet error={people.error} />}
          {grownups.length > 0 && <WhoChips people={grownups} onChoose={setChosen} />}
          {people.data && !grownups.length && <P>No grown-up has a PIN yet (Admin → My grown-up PIN).</P>}
          <Err msg={people.error} />
          <Btn label="Cancel" onPress={onCancel} />
        </>
      )}
    </Dialog>
  );
}
