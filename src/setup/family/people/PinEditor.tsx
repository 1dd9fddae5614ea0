import { useState } from 'react';
import { asAnimals } from '@/foundation/pins/animals';
import { saveKidPin } from '@/foundation/pins/calls';
import { SHORTEST_PIN } from '@/foundation/pins/pinLength';
import { Btn } from '@/foundation/ui/Btn';
import { useUnsaved } from '@/foundation/ui/edit/useUnsaved';
import { Row } from '@/foundation/ui/layout';
import { P } from '@/foundation/ui/text';
import { themed } from '@/foundation/ui/theme';
import { NewPinField } from '@/foundation/pins/NewPinField';
import type { PersonProps } from './useFamily';

export function PinEditor({ person: kid, family }: PersonProps) {
  const [pin, setTyped] = useState('');
  const tooShort = pin.length < SHORTEST_PIN;
  const close = () => family.closeEditor('pin', kid.id);

  const save = () =>
    family.act(kid.id, async () => {
      if (tooShort) throw new Error('A PIN is 4 to 6 numbers.');
      await saveKidPin(kid.id, pin);
      close();
      return { note: `${kid.name}’s PIN changed. Their sessions were signed out.` };
    });
  useUnsaved(pin !== '', save);

  return (
    <>
      <Row style={s.typing}>
        <NewPinField
          label={`New PIN for ${kid.name} (4–6 numbers)`}
          value={pin}
          onChangeText={setTyped}
          autoFocus
        />
        {!!kid.pics && !!pin && (
          <P role="img" aria-label="The PIN in pictures" style={s.animals}>
            {asAnimals(pin)}
          </P>
        )}
      </Row>
      <Row>
        <Btn label="Save PIN" kind="primary" disabled={tooShort} onPress={save} />
        <Btn label="Cancel" onPress={close} />
      </Row>
    </>
  );
}

const s = themed(() => ({
  typing: { alignItems: 'flex-end' },
  animals: { fontSize: 30, lineHeight: 44 },
}));
