import { useEffect, useState } from 'react';
import { Animated, Text, View } from 'react-native';
import { range } from '@/foundation/range';
import { HUE } from '@/foundation/ui/colors';
import { c, themed } from '@/foundation/ui/theme';
import { ND } from '@/kits/games/views/look';
import { shown } from '../rules/money';

const RIM = '#C98A12';
const GAP = 4;
const COINS_A_ROW = 10;
const FLIGHT_MS = 700;

export function Coin({ size = 22 }: { size?: number }) {
  return <View style={[s.coin, { width: size, height: size, borderWidth: Math.max(2, size / 9) }]} />;
}

interface PileProps {
  count: number;
  size?: number;
  max?: number;
  label?: string;
}

export function CoinPile({ count, size = 22, max, label }: PileProps) {
  const { draw, more } = shown(count, max);
  return (
    <View
      role="img"
      aria-label={label ?? `${count} coins`}
      style={[s.pile, { maxWidth: (size + GAP) * COINS_A_ROW }]}
    >
      {range(draw).map((i) => (
        <Coin key={i} size={size} />
      ))}
      {more > 0 && <Text style={s.more}>+{more}</Text>}
    </View>
  );
}

/** Flies off its parent's top right corner, once for each change of `go`. */
export function FlyingCoin({ go, delay = 0 }: { go: unknown; delay?: number }) {
  const [flown] = useState(() => new Animated.Value(0));
  useEffect(() => {
    flown.setValue(0);
    const flight = Animated.timing(flown, { toValue: 1, duration: FLIGHT_MS, delay, useNativeDriver: ND });
    flight.start();
    return flight.stop;
  }, [flown, go, delay]);

  const towards = (end: number) => flown.interpolate({ inputRange: [0, 1], outputRange: [0, end] });
  const opacity = flown.interpolate({ inputRange: [0, 0.2, 1], outputRange: [0, 1, 0] });
  const transform = [{ translateY: towards(-40) }, { translateX: towards(30) }];
  return (
    <Animated.View style={[s.flying, { opacity, transform }]}>
      <Coin size={20} />
    </Animated.View>
  );
}

const s = themed(() => ({
  coin: { borderRadius: 999, borderColor: RIM, backgroundColor: HUE.gold },
  pile: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: GAP },
  more: { fontSize: 18, fontWeight: '800', color: c.ink },
  flying: { position: 'absolute', top: 8, right: 8, pointerEvents: 'none' },
}));
