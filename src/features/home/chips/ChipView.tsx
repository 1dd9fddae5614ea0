import { Text, View, type LayoutChangeEvent } from 'react-native';
import { router } from 'expo-router';
import { HUE, PALE } from '@/foundation/ui/colors';
import { Tap } from '@/foundation/ui/Tap';
import { c, darkNow, themed } from '@/foundation/ui/theme';
import type { FitItem, HomeChip, Tone } from './chip';

const TONES: Record<Tone, { fill: string; border: string }> = {
  cal: { fill: '#E2F0E6', border: HUE.basil },
  green: { fill: '#E2F0E6', border: HUE.basil },
  warm: { fill: PALE.butter, border: HUE.mustard },
  red: { fill: '#FDE2D8', border: HUE.tomato },
  blue: { fill: '#DCEAF3', border: HUE.sky },
  party: { fill: PALE.yellow, border: HUE.mustard },
};

export function openChip({ go }: HomeChip): void {
  if (go) router.push(go);
}

interface Props extends FitItem {
  /** How far outside its edges it takes a tap. */
  reach?: number;
  /** Without it the chip is no button. */
  onPress?: (chip: HomeChip) => void;
  onLayout?: (event: LayoutChangeEvent) => void;
}

/** One chip of a wrapping row. */
export function ChipView({
  chip,
  line,
  size,
  pad: [paddingVertical, paddingHorizontal],
  reach,
  onPress,
  onLayout,
}: Props) {
  const { fill, border } = TONES[chip.tone];
  const pill = [
    s.pill,
    { paddingVertical, paddingHorizontal },
    darkNow() ? [s.dark, { borderColor: border }] : { backgroundColor: fill },
  ];
  const text = (
    <Text numberOfLines={1} style={[s.text, { fontSize: size }]}>
      {chip.text}
    </Text>
  );
  return (
    <View onLayout={onLayout} style={line ? s.line : s.place}>
      {onPress ? (
        <Tap onPress={() => onPress(chip)} hitSlop={reach} style={pill}>
          {text}
        </Tap>
      ) : (
        <View style={pill}>{text}</View>
      )}
    </View>
  );
}

const s = themed(() => ({
  line: { width: '100%' },
  place: { maxWidth: '100%' },
  pill: { alignSelf: 'flex-start', maxWidth: '100%', borderRadius: 999 },
  dark: { borderWidth: 2, backgroundColor: c.card },
  text: { fontWeight: '800', color: c.ink },
}));
