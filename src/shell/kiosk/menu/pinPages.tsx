import { useState } from 'react';
import { View } from 'react-native';
import { Keypad } from '@/foundation/ui/Keypad';
import { themed } from '@/foundation/ui/theme';
import { PIN_DIGITS } from '../pinGuard';
import { savePin, tryPin } from '../screenPin';
import type { Menu } from './menu';
import { Item, MenuTitle } from './parts';

const REFUSALS = {
  wrong: 'Wrong PIN.',
  lockedOut: 'Too many wrong PINs. Try again in a few minutes.',
};

export function PinPage({ menu }: { menu: Menu }) {
  async function enter(pin: string) {
    const verdict = await tryPin(pin);
    if (verdict === 'ok') menu.show('menu');
    else menu.say(REFUSALS[verdict]);
  }

  return <Pad title="Hobri PIN" onEntry={enter} onCancel={menu.close} />;
}

export function NewPinPages({ menu, again }: { menu: Menu; again: boolean }) {
  const [first, setFirst] = useState('');

  function keep(pin: string) {
    setFirst(pin);
    menu.show('newPinAgain');
  }

  async function confirm(pin: string) {
    if (pin !== first) return menu.show('newPin', 'The two PINs were not the same.');
    const outcome = await savePin(pin).then(
      () => 'New PIN saved on this screen.',
      () => 'Could not save the PIN.',
    );
    menu.show('menu', outcome);
  }

  return again ? (
    <Pad title="The new PIN again" onEntry={confirm} onCancel={menu.close} />
  ) : (
    <Pad title="New PIN (4 to 8 numbers)" onEntry={keep} onCancel={menu.close} />
  );
}

interface PadProps {
  title: string;
  onEntry: (pin: string) => unknown;
  onCancel: () => void;
}

function Pad({ title, onEntry, onCancel }: PadProps) {
  const [digits, setDigits] = useState('');

  function submit() {
    setDigits('');
    if (digits.length >= PIN_DIGITS.min) onEntry(digits);
  }

  return (
    <View style={s.pad}>
      <MenuTitle>{title}</MenuTitle>
      <Keypad digits={digits} onChange={setDigits} onOk={submit} maxDigits={PIN_DIGITS.max} />
      <Item label="Cancel" centered onPress={onCancel} />
    </View>
  );
}

const s = themed(() => ({
  pad: { width: '100%', maxWidth: 320, alignSelf: 'center', gap: 10, paddingVertical: 6 },
}));
