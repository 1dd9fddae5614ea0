import { useEffect, useState } from 'react';
import { Animated, Easing, Text, View } from 'react-native';
import { HUE } from '@/foundation/ui/colors';
import { c, themed } from '@/foundation/ui/theme';

const FOLD = { toValue: 0, duration: 140, easing: Easing.in(Easing.quad), useNativeDriver: true };
const UNFOLD = { toValue: 1, duration: 170, easing: Easing.out(Easing.quad), useNativeDriver: true };

interface Props {
  /** "1:40". */
  time: string;
  half: string;
  size: number;
  gap: number;
}

export function FlipTime({ time, half, size, gap }: Props) {
  const [hours = '', minutes = ''] = time.split(':');
  return (
    <View role="img" aria-label={`${time} ${half}`} style={[s.row, { gap }]}>
      <FlipCard text={hours} size={size} />
      <Text allowFontScaling={false} style={[s.colon, { fontSize: Math.round(0.6 * size) }]}>
        :
      </Text>
      <FlipCard text={minutes} size={size} />
      <Text style={[s.half, { fontSize: Math.round(0.18 * size) }]}>{half}</Text>
    </View>
  );
}

function FlipCard({ text, size }: { text: string; size: number }) {
  const [shown, setShown] = useState(text);
  const [scaleY] = useState(() => new Animated.Value(1));

  // The card folds shut on the old text, then unfolds with the new one.
  useEffect(() => {
    const move = Animated.timing(scaleY, shown === text ? UNFOLD : FOLD);
    move.start(({ finished }) => finished && setShown(text));
    return () => move.stop();
  }, [text, shown, scaleY]);

  const inset = Math.round(0.12 * size);
  const hinge = Math.max(2, Math.round(0.012 * size));
  return (
    <Animated.View
      style={[
        s.card,
        { minWidth: 1.2 * size, borderRadius: inset, transform: [{ scaleY }] },
        { paddingHorizontal: inset, paddingVertical: Math.round(inset / 2) },
      ]}
    >
      <Text
        allowFontScaling={false}
        style={[s.digits, { fontSize: size, lineHeight: Math.round(1.12 * size) }]}
      >
        {shown}
      </Text>
      <View style={[s.hinge, { height: hinge, marginTop: -hinge / 2 }]} />
    </Animated.View>
  );
}

const s = themed(() => ({
  row: { flexDirection: 'row', alignItems: 'center' },
  colon: { fontWeight: '800', color: c.ink },
  half: { alignSelf: 'flex-end', fontWeight: '800', color: c.muted },
  card: { backgroundColor: HUE.ink },
  digits: { fontWeight: '800', fontVariant: ['tabular-nums'], textAlign: 'center', color: HUE.cream },
  hinge: {
    position: 'absolute',
    top: '50%',
    left: 0,
    right: 0,
    backgroundColor: HUE.cream,
    pointerEvents: 'none',
  },
}));
