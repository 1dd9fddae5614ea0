import { StyleSheet, View } from 'react-native';
import { HUE } from '@/foundation/ui/colors';
import { fillPct } from '../rules/money';
import { Emoji, Line, Strong } from './text';

interface Props {
  saved: number;
  of: number;
  emoji?: string | null;
  label: string;
  height?: number;
}

export function Jar({ saved, of, emoji = '🐷', label, height = 160 }: Props) {
  const percent = fillPct(saved, of);
  return (
    <View role="img" aria-label={`${label}: ${percent} percent full`} style={s.whole}>
      {!!emoji && <Emoji size={40}>{emoji}</Emoji>}
      <View style={[s.jar, { height, width: 0.6 * height }]}>
        <View style={{ height: `${percent}%`, backgroundColor: HUE.gold }} />
      </View>
      <Line centred>
        <Strong>{label}</Strong>
      </Line>
    </View>
  );
}

const s = StyleSheet.create({
  whole: { maxWidth: '100%', alignItems: 'center', gap: 4 },
  jar: {
    justifyContent: 'flex-end',
    overflow: 'hidden',
    borderWidth: 4,
    borderTopWidth: 0,
    borderBottomLeftRadius: 24,
    borderBottomRightRadius: 24,
    borderColor: '#8C6A4A',
    backgroundColor: '#FFF8E6',
  },
});
