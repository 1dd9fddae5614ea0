import { t } from '@/foundation/language/t';
import { startGrownupTurn, startKidTurn } from '@/foundation/pins/calls';
import { PIN_CARD_WIDTH, PinPad } from '@/foundation/pins/PinPad';
import type { Person } from '@/foundation/session/records';
import { useAction } from '@/foundation/ui/hooks/useAction';
import { HomeSheet } from '../kit/HomeSheet';
import { backToAsker } from './backToAsker';

/** Begins the person's turn with their PIN. */
export function PinSheet({ person, onClose }: { person: Person; onClose: () => void }) {
  const { busy, error, run } = useAction();
  const isKid = person.role === 'kid';

  async function submit(pin: string) {
    if (!(await run(() => (isKid ? startKidTurn : startGrownupTurn)(person.id, pin)))) return;
    onClose();
    backToAsker();
  }

  return (
    <HomeSheet
      title={t('{name}, type your PIN', { name: person.name })}
      maxWidth={PIN_CARD_WIDTH}
      backdropCloses={false}
      onClose={onClose}
    >
      <PinPad onSubmit={submit} onCancel={onClose} err={error} busy={busy} pics={isKid && person.pics} />
    </HomeSheet>
  );
}
