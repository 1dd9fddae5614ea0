import { StyleSheet, Text, View } from 'react-native';
import { Tap } from '@/foundation/ui/Tap';
import { themed } from '@/foundation/ui/theme';
import { dinnerPalette, HEAD } from '../kit/look';
import { EASE_OUT } from './easing';
import { Glide } from './Glide';
import type { SpinChoice } from './records';

const FLIP = { what: 'rotateY', ms: 350, curve: EASE_OUT } as const;

/** Its width as a share of its height. */
export const CARD_SHAPE = 3 / 4;

interface Props {
  x: SpinChoice;
  /** Its place in the deck. */
  i: number;
  up: boolean;
  /** It is one of the pair that was found. */
  match: boolean;
  onPress: () => void;
}

export function MemCard({ x, i, up, match, onPress }: Props) {
  return (
    <Tap label={up ? x.name : `Card ${i + 1}`} onPress={onPress} pressedOpacity={1} style={s.card}>
      <Glide {...FLIP} to={up ? 180 : 0} style={[s.side, s.back]}>
        <View style={[s.disc, s.upperDisc]} />
        <View style={[s.disc, s.lowerDisc]} />
        <Text style={s.question}>?</Text>
      </Glide>
      <Glide {...FLIP} to={up ? 360 : 180} style={[s.side, s.face, match && s.match]}>
        <Text numberOfLines={5} style={s.name}>
          {x.name}
        </Text>
      </Glide>
    </Tap>
  );
}

const s = themed(() => {
  const p = dinnerPalette();
  return {
    card: { aspectRatio: CARD_SHAPE },
    side: {
      ...StyleSheet.absoluteFill,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: 12,
      backfaceVisibility: 'hidden',
    },
    back: { backgroundColor: p.tomato },
    disc: { position: 'absolute', aspectRatio: 1, borderRadius: 999, backgroundColor: 'white' },
    upperDisc: { width: '36%', left: '12%', top: '12%', opacity: 0.18 },
    lowerDisc: { width: '44%', right: '6%', bottom: '10%', opacity: 0.12 },
    question: { ...HEAD, fontSize: 32, color: 'white' },
    face: { padding: 3, borderWidth: 2, borderColor: p.line, backgroundColor: p.card },
    match: { borderColor: p.basil, backgroundColor: p.basilSoft },
    name: { fontSize: 13, lineHeight: 15, fontWeight: '800', textAlign: 'center', color: p.ink },
  };
});
