import { Text, View } from 'react-native';
import { HUE } from '@/foundation/ui/colors';
import { Tap } from '@/foundation/ui/Tap';
import { c, themed } from '@/foundation/ui/theme';
import { cardName, COL_INFO, KIND_MARK, type Col, type ColourMatchCard } from './colourCards';

const DARK_CARD = '#33293F';
const SWATCH = 60;

const inkOn = (col: Col | null | undefined) => (col === 'yellow' ? HUE.ink : '#fff');

interface Props {
  /** Without a card, the back shows. */
  card?: ColourMatchCard;
  w: number;
  /** It may be laid or taken now. */
  on?: boolean;
  dim?: boolean;
  onPress?: () => void;
}

export function CMCard({ card, w, on, dim, onPress }: Props) {
  const label = card ? cardName(card) : 'Take a card';
  const colour = card?.col && COL_INFO[card.col];
  const kind = card?.kind ?? 'wild';
  const color = inkOn(card?.col);
  const style = [
    s.card,
    { width: w, height: w * 1.4, backgroundColor: colour?.hex ?? DARK_CARD },
    on && s.on,
    dim && s.dim,
  ];
  const face = (
    <>
      {!card && <View style={s.backPattern} />}
      {colour && <Text style={[s.mark, s.topLeft, { fontSize: w * 0.22, color }]}>{colour.mark}</Text>}
      <Text style={[s.middle, { fontSize: w * (kind === 'num' ? 0.56 : 0.44), color }]}>
        {kind === 'num' ? card?.n : KIND_MARK[kind]}
      </Text>
      {colour && <Text style={[s.mark, s.bottomRight, { fontSize: w * 0.22, color }]}>{colour.mark}</Text>}
    </>
  );
  return onPress ? (
    <Tap label={label} onPress={onPress} style={style}>
      {face}
    </Tap>
  ) : (
    <View role="img" aria-label={label} style={style}>
      {face}
    </View>
  );
}

/** A disc in one of the four colours, with its mark. */
export function Swatch({ col }: { col: Col }) {
  return (
    <View style={[s.swatch, { backgroundColor: COL_INFO[col].hex }]}>
      <Text style={[s.swatchMark, { color: inkOn(col) }]}>{COL_INFO[col].mark}</Text>
    </View>
  );
}

const s = themed(() => ({
  card: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    borderWidth: 3,
    borderColor: '#fff',
    boxShadow: '0 2px 5px #00000040',
  },
  on: {
    outlineWidth: 4,
    outlineStyle: 'solid',
    outlineColor: c.mustard,
    transform: [{ translateY: -6 }],
    zIndex: 1,
  },
  dim: { opacity: 0.55 },
  backPattern: {
    position: 'absolute',
    inset: 4,
    borderRadius: 7,
    borderWidth: 2,
    borderStyle: 'dashed',
    borderColor: '#FFFFFF66',
  },
  mark: { position: 'absolute', userSelect: 'none' },
  topLeft: { top: 0, left: 4 },
  bottomRight: { bottom: 0, right: 4 },
  middle: { fontWeight: '800', userSelect: 'none' },
  swatch: {
    width: SWATCH,
    height: SWATCH,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 999,
  },
  swatchMark: { fontSize: 26 },
}));
