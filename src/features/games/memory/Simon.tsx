import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStore } from 'zustand';
import { rnd } from '@/foundation/random';
import { HUE } from '@/foundation/ui/colors';
import { useLater } from '@/foundation/ui/hooks/useLater';
import { KeyGroup } from '@/foundation/ui/KeyGroup';
import { Tap } from '@/foundation/ui/Tap';
import type { GameProps } from '@/kits/games/play/records';
import { Status } from '../kit/Status';
import { createSimon } from './simonGame';

const PADS = [
  { name: 'green', color: HUE.basil, litColor: '#6FE09B' },
  { name: 'red', color: HUE.danger, litColor: '#FF7B6B' },
  { name: 'yellow', color: HUE.mustard, litColor: '#FFE066' },
  { name: 'blue', color: HUE.sky, litColor: '#7CC6FF' },
];

/** It can only end by a wrong pad, so it always reports a loss, with the length remembered as its level. */
export function Simon({ onEnd }: GameProps) {
  const later = useLater();
  const [game] = useState(() =>
    createSimon({
      later,
      nextPad: () => rnd(PADS.length),
      onEnd: (level, best) => onEnd({ result: 'lose', level }, `You remembered ${level}! Best: ${best}`),
    }),
  );
  const { status, lit } = useStore(game.shown);
  useEffect(() => game.begin(), [game]);

  return (
    <View style={s.game}>
      <Status>{status}</Status>
      <KeyGroup style={s.pads}>
        {PADS.map(({ name, color, litColor }, pad) => (
          <Tap
            key={name}
            label={name}
            on={pad === lit}
            rapid
            pressedOpacity={1}
            onPress={() => game.press(pad)}
            style={[
              s.pad,
              pad === lit
                ? { backgroundColor: litColor, boxShadow: `0 0 28px ${litColor}` }
                : { backgroundColor: color },
            ]}
          />
        ))}
      </KeyGroup>
    </View>
  );
}

const s = StyleSheet.create({
  game: { alignItems: 'center', gap: 16, paddingVertical: 16 },
  pads: { width: 320, flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  pad: { width: 154, height: 154, borderRadius: 32 },
});
