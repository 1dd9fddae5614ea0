import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { HUE } from '@/foundation/ui/colors';
import { useLater } from '@/foundation/ui/hooks/useLater';
import { Tap } from '@/foundation/ui/Tap';
import { themed } from '@/foundation/ui/theme';
import { DBtn } from '../kit/buttons';
import { dinnerPalette, HEAD } from '../kit/look';
import { rnd, shuffled } from '../kit/random';
import { fillBoxes } from './draws';
import { Hint, NeedMore } from './notes';
import type { SpinProps } from './records';
import { useDraw } from './useDraw';
import { useReduceMotion } from './useReduceMotion';

const FEWEST = 1;
const RESULT_MS = 700;
const REDUCED_RESULT_MS = 50;

/** One set of boxes. Replacing the set also cancels a result that it has not reported yet. */
function Boxes({ items: boxes, onResult, resultMs }: SpinProps & { resultMs: number }) {
  const [picked, setPicked] = useState<number>();
  const later = useLater();
  const { plum, sky, basil } = dinnerPalette();
  const colors = [plum, sky, basil];

  return (
    <View style={s.boxes}>
      {boxes.map((choice, i) => {
        const opened = picked !== undefined && picked !== i;
        return (
          <Tap
            key={i}
            label={opened ? choice.name : `Box ${i + 1}`}
            disabled={picked !== undefined}
            onPress={() => {
              setPicked(i);
              later(() => onResult(choice), resultMs);
            }}
            style={[s.box, { backgroundColor: colors[i] }, picked === i && s.picked]}
          >
            <View style={s.ribbon} />
            <View style={s.lid} />
            <View style={[s.front, opened && s.veil]}>
              <Text numberOfLines={4} style={opened ? s.name : s.number}>
                {opened ? choice.name : i + 1}
              </Text>
            </View>
          </Tap>
        );
      })}
    </View>
  );
}

export function BoxGame({ items, onResult }: SpinProps) {
  const make = (number: number) => ({ boxes: fillBoxes(items, shuffled, rnd), number });
  const [drawn, setDrawn] = useDraw(items, FEWEST, () => make(0));
  const resultMs = useReduceMotion() ? REDUCED_RESULT_MS : RESULT_MS;
  if (!drawn) return <NeedMore n={FEWEST} />;

  return (
    <View style={s.game}>
      <Hint>Three mystery boxes. Pick one.</Hint>
      <Boxes key={drawn.number} items={drawn.boxes} onResult={onResult} resultMs={resultMs} />
      <View style={s.under}>
        <DBtn label="New boxes" onPress={() => setDrawn(make(drawn.number + 1))} />
      </View>
    </View>
  );
}

const s = themed(() => ({
  game: { width: '100%', maxWidth: 440, alignSelf: 'center' },
  boxes: { flexDirection: 'row', gap: 12 },
  box: { flex: 1, aspectRatio: 1, overflow: 'hidden', borderRadius: 14 },
  picked: { borderWidth: 4, borderColor: dinnerPalette().mustard, transform: [{ scale: 1.06 }] },
  lid: { position: 'absolute', width: '100%', height: '26%', backgroundColor: 'rgba(0, 0, 0, 0.18)' },
  ribbon: {
    position: 'absolute',
    left: '44%',
    width: '12%',
    height: '100%',
    backgroundColor: dinnerPalette().mustard,
  },
  front: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', padding: 6 },
  veil: { backgroundColor: 'rgba(0, 0, 0, 0.45)' },
  // The shadow sets the number off from the ribbon.
  number: {
    ...HEAD,
    paddingHorizontal: 6,
    fontSize: 29,
    lineHeight: 34,
    color: 'white',
    textShadowColor: HUE.ink,
    textShadowRadius: 5,
  },
  name: { fontSize: 13, lineHeight: 15, fontWeight: '800', textAlign: 'center', color: 'white' },
  under: { marginTop: 14, flexDirection: 'row' },
}));
