import { useState } from 'react';
import { setMyPin } from '@/foundation/pins/calls';
import { NewPinField } from '@/foundation/pins/NewPinField';
import { SHORTEST_PIN } from '@/foundation/pins/pinLength';
import { Btn } from '@/foundation/ui/Btn';
import { SavedNote } from '@/foundation/ui/edit/SavedNote';
import { unsavedAnywhere, useUnsaved } from '@/foundation/ui/edit/useUnsaved';
import { useAction } from '@/foundation/ui/hooks/useAction';
import { useFocused } from '@/foundation/ui/hooks/useFocused';
import { useTimeout } from '@/foundation/ui/hooks/useTimeout';
import { Row } from '@/foundation/ui/layout';
import { goBack } from '@/foundation/ui/navigation';
import { Section } from '@/foundation/ui/Section';
import { Err } from '@/foundation/ui/text';
import { themed } from '@/foundation/ui/theme';

/** Long enough to read the note. */
const LEAVE_AFTER_MS = 1200;

export function MyPin() {
  const [pin, setPin] = useState('');
  const { note, setNote, busy, error, run } = useAction();
  const tooShort = pin.length < SHORTEST_PIN;
  const leaving = useFocused() && !!note;

  const save = (doneNote?: string) =>
    run(async () => {
      if (tooShort) throw new Error('A PIN is 4 to 6 numbers.');
      await setMyPin(pin);
      setPin((typed) => (typed === pin ? '' : typed));
    }, doneNote);

  function type(digits: string) {
    setNote('');
    setPin(digits);
  }

  /** Whoever has begun to type something else, such as their name, stays. */
  function leave() {
    if (!unsavedAnywhere()) goBack();
  }

  useUnsaved(pin !== '', () => save());
  useTimeout(leave, LEAVE_AFTER_MS, { on: leaving });

  return (
    <Section
      title="🔑 My grown-up PIN"
      sub="For a grown-up turn on the kitchen screens, and OKs there (reading time, savings). 4 to 6 numbers."
    >
      <Row style={s.row}>
        <NewPinField label="New PIN" value={pin} onChangeText={type} boxStyle={s.pin} />
        <Btn
          label="Save PIN"
          kind="primary"
          busy={busy}
          disabled={tooShort}
          onPress={() => save('PIN saved.')}
        />
      </Row>
      <Err msg={error} />
      <SavedNote note={note && `✅ ${note}`} />
    </Section>
  );
}

const s = themed(() => ({ row: { alignItems: 'flex-end' }, pin: { width: 160 } }));
