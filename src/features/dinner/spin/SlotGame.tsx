import { useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { clamp } from '@/foundation/clamp';
import { HUE } from '@/foundation/ui/colors';
import { useLater } from '@/foundation/ui/hooks/useLater';
import { useStable } from '@/foundation/ui/hooks/useStable';
import { themed } from '@/foundation/ui/theme';
import { DBtn } from '../kit/buttons';
import { dinnerPalette, HEAD } from '../kit/look';
import { rnd, shuffled } from '../kit/random';
import { buzz } from './buzz';
import { drawReel } from './draws';
import type { Curve } from './easing';
import { Glide } from './Glide';
import { NeedMore } from './notes';
import type { SpinChoice, SpinProps } from './records';
import { useAgain } from './useAgain';
import { useDraw } from './useDraw';
import { useReduceMotion } from './useReduceMotion';

const FEWEST = 2;
const ROW_HEIGHT = 84;
const REEL_CURVE: Curve = [0.12, 0.8, 0.18, 1];
const PACE = { reelMs: 3200, resultMs: 3300 };
const REDUCED_PACE = { reelMs: 1, resultMs: 50 };

interface Props extends SpinProps {
  /** Used only to size the text. */
  width: number;
  again?: number;
}

export function SlotGame({ items, onResult, width, again = 0 }: Props) {
  const [reel, setReel] = useDraw(items, FEWEST, () => ({ rows: shuffled(items).slice(0, 1), pulls: 0 }));
  const [running, setRunning] = useState(false);
  // The second tap of a pair can arrive before the first has been drawn.
  const pulled = useRef(false);
  const { reelMs, resultMs } = useReduceMotion() ? REDUCED_PACE : PACE;
  const later = useLater();

  const finish = useStable((winner: SpinChoice | undefined) => {
    pulled.current = false;
    setRunning(false);
    buzz();
    if (winner) onResult(winner);
  });

  function pull() {
    if (!reel || pulled.current) return;
    const rows = drawReel(items, rnd);
    pulled.current = true;
    setRunning(true);
    setReel({ rows, pulls: reel.pulls + 1 });
    later(() => finish(rows.at(-1)), resultMs);
  }

  useAgain(again, pull);
  if (!reel) return <NeedMore n={FEWEST} />;

  const fontSize = clamp(0.05 * width, 17.5, 25.5);
  const lastRow = -(reel.rows.length - 1) * ROW_HEIGHT;
  return (
    <View style={s.game}>
      <View style={s.frame}>
        <View style={s.window}>
          <Glide
            key={reel.pulls}
            what="translateY"
            from={0}
            to={lastRow}
            ms={reelMs}
            curve={REEL_CURVE}
            label="Slot machine"
          >
            {reel.rows.map(({ name }, row) => (
              <View key={row} style={s.row}>
                <Text numberOfLines={2} style={[s.name, { fontSize, lineHeight: 1.1 * fontSize }]}>
                  {name}
                </Text>
              </View>
            ))}
          </Glide>
          <View style={s.lines}>
            <View style={s.shade} />
            <View style={s.shade} />
          </View>
        </View>
      </View>
      <DBtn label="Pull the lever" kind="primary" size="big" disabled={running} onPress={pull} />
    </View>
  );
}

const s = themed(() => ({
  game: { width: '100%', maxWidth: 420, alignSelf: 'center', gap: 14 },
  // Without its edge, the dark frame would vanish on the dark page.
  frame: {
    padding: 13,
    borderWidth: 1,
    borderRadius: 22,
    borderColor: dinnerPalette().faint,
    backgroundColor: HUE.ink,
  },
  window: { height: ROW_HEIGHT, overflow: 'hidden', borderRadius: 10, backgroundColor: 'white' },
  row: { height: ROW_HEIGHT, justifyContent: 'center', paddingHorizontal: 14 },
  name: { ...HEAD, textAlign: 'center', color: HUE.ink },
  lines: {
    ...StyleSheet.absoluteFill,
    justifyContent: 'space-between',
    borderTopWidth: 3,
    borderBottomWidth: 3,
    borderColor: dinnerPalette().mustard,
  },
  shade: { height: 10, backgroundColor: 'rgba(0, 0, 0, 0.12)' },
}));
