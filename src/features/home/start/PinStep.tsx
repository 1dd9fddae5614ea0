import { t } from '@/foundation/language/t';
import { setMyPin } from '@/foundation/pins/calls';
import { NewPinField } from '@/foundation/pins/NewPinField';
import { SHORTEST_PIN } from '@/foundation/pins/pinLength';
import { Btn } from '@/foundation/ui/Btn';
import { useAction } from '@/foundation/ui/hooks/useAction';
import { Err } from '@/foundation/ui/text';
import { useDraft } from './draft';

export function PinStep({ onDone }: { onDone: () => void }) {
  const { pin } = useDraft();
  const { busy, error, setError, run } = useAction();
  const tooShort = pin.length < SHORTEST_PIN;

  async function save() {
    if (tooShort) setError(t('A PIN is 4 to 6 numbers.'));
    else if (await run(() => setMyPin(pin))) onDone();
  }

  return (
    <>
      <NewPinField
        label={t('New PIN (4 to 6 numbers)')}
        value={pin}
        onChangeText={(typed) => useDraft.setState({ pin: typed })}
        onSubmitEditing={save}
      />
      <Btn label={t('Save PIN')} kind="primary" disabled={tooShort} busy={busy} onPress={save} />
      <Err msg={error} />
    </>
  );
}
