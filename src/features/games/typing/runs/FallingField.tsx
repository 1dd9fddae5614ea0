import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, Text, View } from 'react-native';
import { HUE } from '@/foundation/ui/colors';
import { Group } from '@/foundation/ui/layout';
import { c } from '@/foundation/ui/theme';
import { ND } from '@/kits/games/views/look';
import { colorOf } from '../keys/layout';
import { KEY_INK, MONOSPACE } from '../keys/look';
import type { FallingItem } from './fallingGame';
import { Letters } from './runViews';

const GRASS = 10;
const WORD_HEIGHT = 60;

interface Sky {
  width: number;
  height: number;
  narrow: boolean;
}

/** The sky that things fall through, down to the grass. */
export function FallingField({ sky, items, waiting }: { sky: Sky; items: FallingItem[]; waiting: boolean }) {
  return (
    <Group aria-label="Falling" style={[s.field, { height: sky.height, borderColor: c.line }]}>
      <View style={s.grass} />
      {waiting && <Text style={s.start}>Press any key to start ⌨️</Text>}
      {items.map((item) => (
        <Faller key={item.id} item={item} sky={sky} />
      ))}
    </Group>
  );
}

function Faller({ item: { text, typed, across, ms }, sky }: { item: FallingItem; sky: Sky }) {
  const [fallen] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const fall = Animated.timing(fallen, {
      toValue: 1,
      duration: ms,
      easing: Easing.linear,
      useNativeDriver: ND,
    });
    fall.start();
    return fall.stop;
  }, [fallen, ms]);

  const isWord = text.length > 1;
  const side = sky.narrow ? 52 : 64;
  const width = isWord ? text.length * (sky.narrow ? 30 : 40) + 16 : side;
  const height = isWord ? WORD_HEIGHT : side;
  const left = Math.floor(across * Math.max(1, sky.width - width));
  const translateY = fallen.interpolate({
    inputRange: [0, 1],
    outputRange: [0, sky.height - GRASS - height],
  });

  return (
    <Animated.View
      style={[
        s.item,
        { left, height, transform: [{ translateY }] },
        isWord ? s.word : { width, backgroundColor: colorOf(text) },
      ]}
    >
      {isWord ? (
        <Text style={[s.wordLetters, { fontSize: sky.narrow ? 32 : 42 }]}>
          <Letters text={text} pos={typed} typedColor={HUE.basil} />
        </Text>
      ) : (
        <Text style={[s.letter, { fontSize: 0.6 * side }]}>{text.toUpperCase()}</Text>
      )}
    </Animated.View>
  );
}

const s = StyleSheet.create({
  field: {
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: 18,
    borderWidth: 2,
    backgroundColor: '#E8F4FB',
  },
  grass: { position: 'absolute', left: 0, right: 0, bottom: 0, height: GRASS, backgroundColor: '#7CB342' },
  start: { fontSize: 24, fontWeight: '800', textAlign: 'center', color: KEY_INK },
  item: {
    position: 'absolute',
    top: 0,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    borderWidth: 3,
    borderColor: KEY_INK,
  },
  word: { paddingHorizontal: 8, backgroundColor: '#fff' },
  wordLetters: { fontFamily: MONOSPACE, fontWeight: '700', color: KEY_INK },
  letter: { fontWeight: '800', color: KEY_INK },
});
