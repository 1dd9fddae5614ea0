import { useState } from 'react';
import { Text } from 'react-native';
import { Btn } from '@/foundation/ui/Btn';
import { HUE } from '@/foundation/ui/colors';
import { Card } from '@/foundation/ui/layout';
import { c, themed } from '@/foundation/ui/theme';
import { plural } from '@/foundation/words';
import { BigButton, type BigButtonProps } from '@/kits/games/views/BigButton';
import { RIGHT } from '@/kits/games/views/look';
import { Base10 } from '../parts/math/Base10';
import { addTo, builtValue, takeFrom, tradeUp, type Blocks } from './build';
import { CentredRow, DoneRow, Hint } from './pieces';
import type { InputProps } from './props';

const EMPTY: Blocks = { tens: 0, ones: 0 };

/** A number is built from tens sticks and ones cubes. */
export function BlockBuilder({ disabled, onDone }: Pick<InputProps<'blocks'>, 'disabled' | 'onDone'>) {
  const [build, setBuild] = useState(EMPTY);
  const { tens, ones } = build;
  const value = builtValue(build) || undefined;

  function take(what: 'ten' | 'one') {
    if (!disabled) setBuild(takeFrom(build, what));
  }

  return (
    <Card>
      <CentredRow>
        <BigBtn label="➕ Ten" disabled={disabled} onPress={() => setBuild(addTo(build, 'ten'))} />
        <BigBtn label="➕ One" disabled={disabled} onPress={() => setBuild(addTo(build, 'one'))} />
      </CentredRow>
      <Base10 tens={tens} ones={ones} onTen={() => take('ten')} onOne={() => take('one')} />
      {/* It comes up below all that is tapped several times running, which stays under the finger. */}
      {ones >= 10 && (
        <CentredRow>
          <Btn label="🔄 10 ones → 1 ten" disabled={disabled} onPress={() => setBuild(tradeUp(build))} />
        </CentredRow>
      )}
      <Text style={s.count}>{`${plural(tens, 'ten')} and ${plural(ones, 'one')}`}</Text>
      <Hint>Tap a stick or a cube to take it away.</Hint>
      <DoneRow
        value={value}
        disabled={disabled}
        onDone={onDone}
        startOver={{ empty: !value, onPress: () => setBuild(EMPTY) }}
      />
    </Card>
  );
}

const BigBtn = (props: BigButtonProps) => (
  <BigButton rapid style={s.add} labelStyle={s.addLabel} {...props} />
);

const s = themed(() => ({
  add: { minWidth: 140, minHeight: 72, backgroundColor: RIGHT },
  addLabel: { fontSize: 26, color: HUE.ink },
  count: { fontSize: 22, fontWeight: '800', textAlign: 'center', color: c.ink },
}));
