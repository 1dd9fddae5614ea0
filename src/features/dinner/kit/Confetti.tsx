import { useEffect, useMemo, useState } from 'react';
import { AccessibilityInfo, Animated, Easing, StyleSheet, useWindowDimensions, View } from 'react-native';
import { range } from '@/foundation/range';
import { COLORS } from './colors';

const PIECES = 50;
const BURST_MS = 3700;
const LATEST_START_MS = 500;
const SHORTEST_FALL_MS = 1800;
const EXTRA_FALL_MS = 1400;
/** The native driver can't ease an interpolation, so the curve is taken at these points of a fall. */
const SAMPLES = [0, 0.2, 0.4, 0.6, 0.8, 1];
const ease = Easing.bezier(0.3, 0.1, 0.6, 1);

function pieceStyle(index: number, progress: Animated.Value, width: number, height: number) {
  const base = Math.max(8, Math.min(width, height) / 60);
  const start = Math.random() * LATEST_START_MS;
  const fall = SHORTEST_FALL_MS + Math.random() * EXTRA_FALL_MS;
  const inputRange = SAMPLES.map((part, i) => (start + part * fall) / BURST_MS + i * 1e-6);
  const eased = (to: number) => SAMPLES.map((part) => ease(part) * to);
  const follow = (outputRange: number[] | string[]) =>
    progress.interpolate({ inputRange, outputRange, extrapolate: 'clamp' });

  return {
    left: Math.random() * width,
    top: -0.05 * height,
    width: base * (1 + Math.random()),
    height: base * (0.5 + 0.4 * Math.random()),
    backgroundColor: COLORS[index % COLORS.length],
    transform: [
      { translateX: follow(eased((Math.random() - 0.5) * width * 0.3)) },
      { translateY: follow(eased(1.15 * height)) },
      { rotate: follow(eased((Math.random() - 0.5) * 1440).map((degrees) => `${degrees}deg`)) },
    ],
  };
}

function Burst() {
  const { width, height } = useWindowDimensions();
  const [progress] = useState(() => new Animated.Value(0));
  const [over, setOver] = useState(false);
  const pieces = useMemo(
    () => range(PIECES).map((i) => pieceStyle(i, progress, width, height)),
    [progress, width, height],
  );

  useEffect(() => {
    const run = Animated.timing(progress, {
      toValue: 1,
      duration: BURST_MS,
      easing: Easing.linear,
      useNativeDriver: true,
    });
    let left = false;
    void AccessibilityInfo.isReduceMotionEnabled()
      .catch(() => false)
      .then((keepStill) => {
        if (left) return;
        if (keepStill) setOver(true);
        else run.start(({ finished }) => setOver(finished));
      });
    return () => {
      left = true;
      run.stop();
    };
  }, [progress]);

  if (over) return null;
  return (
    <View aria-hidden style={[s.window, { width, height }]}>
      {pieces.map((style, i) => (
        <Animated.View key={i} style={[s.piece, style]} />
      ))}
    </View>
  );
}

/** Paper falls over the whole window, once for each `seed`. */
export function Confetti({ seed }: { seed: number | string }) {
  return <Burst key={seed} />;
}

const s = StyleSheet.create({
  window: { position: 'absolute', left: 0, top: 0, zIndex: 1, overflow: 'hidden', pointerEvents: 'none' },
  piece: { position: 'absolute', borderRadius: 2 },
});
