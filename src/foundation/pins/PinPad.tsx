import { useState } from 'react';
import { View } from 'react-native';
import { t } from '@/foundation/language/t';
import { useOffline } from '@/foundation/offline/offline';
import { Btn } from '@/foundation/ui/Btn';
import { useBack } from '@/foundation/ui/hooks/useBack';
import { Keypad } from '@/foundation/ui/Keypad';
import { Err } from '@/foundation/ui/text';
import { themed } from '@/foundation/ui/theme';
import { ANIMALS } from './animals';
import { withdrawTurn } from './calls';
import { SHORTEST_PIN } from './pinLength';

interface Props {
  onSubmit: (pin: string) => unknown;
  onCancel: () => unknown;
  err?: string | null;
  busy?: boolean;
  /** Shows animals in place of the digits. */
  pics?: boolean;
  maxDigits?: number;
  /** What to read here without a network. */
  whenOffline?: string;
}

const NEEDS_SERVER = '📡 Needs internet: PINs are checked by the server.';

/** The width of a dialog that the pad fills from edge to edge. */
export const PIN_CARD_WIDTH = 364;

/** The keypad of every PIN prompt. */
export function PinPad({ onSubmit, onCancel, err, busy, pics, maxDigits, whenOffline }: Props) {
  const { offline } = useOffline();
  const [digits, setDigits] = useState('');
  const [tooShort, setTooShort] = useState(false);

  function type(next: string) {
    setDigits(next);
    setTooShort(false);
  }

  function submit() {
    type('');
    if (digits.length < SHORTEST_PIN) setTooShort(true);
    else onSubmit(digits);
  }

  function cancel() {
    type('');
    withdrawTurn();
    onCancel();
  }

  useBack(cancel);

  return (
    <View style={s.pad}>
      {offline && <Err msg={whenOffline ?? t(NEEDS_SERVER)} />}
      <Keypad
        digits={digits}
        onChange={type}
        onOk={submit}
        maxDigits={maxDigits}
        disabled={busy}
        faces={pics ? ANIMALS : undefined}
        label={pics ? t('Picture PIN') : undefined}
      />
      <Err msg={tooShort ? t('Type at least 4 numbers.') : err} />
      <Btn label={t('Cancel')} onPress={cancel} />
    </View>
  );
}

const s = themed(() => ({
  pad: { width: '100%', maxWidth: 320, alignSelf: 'center', gap: 12 },
}));
