import { useState } from 'react';
import { Text, View } from 'react-native';
import { range } from '@/foundation/range';
import { HUE } from '@/foundation/ui/colors';
import { Tap } from '@/foundation/ui/Tap';
import { c, themed } from '@/foundation/ui/theme';
import { orderTap } from './arrange';
import { tilesValue } from './codes';
import { CentredRow, DoneRow, Piece } from './pieces';
import type { InputProps } from './props';

/** Letter tiles go into the slots of a word. */
export function Tiles({ input: { n, letters }, disabled, onDone }: InputProps<'tiles'>) {
  const [chosen, setChosen] = useState<number[]>([]);
  const full = chosen.length === n;

  function slot(at: number) {
    const letter = letters[chosen[at] ?? -1];
    return (
      <Tap
        key={at}
        label={letter === undefined ? 'empty' : `${letter}, tap to take back`}
        disabled={disabled || letter === undefined}
        onPress={() => setChosen(chosen.slice(0, at))}
        style={s.slot}
      >
        <Text style={s.spelled}>{letter}</Text>
      </Tap>
    );
  }

  function tile(letter: string, i: number) {
    const used = chosen.includes(i);
    return (
      <Piece
        key={i}
        label={letter}
        lit={!used}
        disabled={disabled || used || full}
        onPress={() => setChosen(orderTap(chosen, i))}
        style={[s.tile, used && s.used]}
      >
        <Text style={s.letter}>{letter}</Text>
      </Piece>
    );
  }

  return (
    <View style={s.input}>
      <View style={s.slots}>{range(n).map(slot)}</View>
      <CentredRow>{letters.map(tile)}</CentredRow>
      <DoneRow
        value={full ? tilesValue(chosen) : undefined}
        disabled={disabled}
        onDone={onDone}
        startOver={{ empty: chosen.length === 0, onPress: () => setChosen([]) }}
      />
    </View>
  );
}

const s = themed(() => ({
  input: { gap: 20 },
  slots: { flexDirection: 'row', justifyContent: 'center', gap: 10 },
  slot: {
    flexShrink: 1,
    width: 76,
    height: 80,
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomWidth: 5,
    borderColor: c.ink,
  },
  spelled: { fontSize: 52, fontWeight: '800', color: c.ink },
  tile: { width: 76, height: 76 },
  used: { opacity: 0.4, backgroundColor: '#DDD5CA' },
  letter: { fontSize: 40, fontWeight: '800', color: HUE.ink },
}));
