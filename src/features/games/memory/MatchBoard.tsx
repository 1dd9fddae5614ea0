import { Text, useWindowDimensions, View } from 'react-native';
import { HUE } from '@/foundation/ui/colors';
import { useLater } from '@/foundation/ui/hooks/useLater';
import { usePageWidth } from '@/foundation/ui/hooks/useWidth';
import { Group } from '@/foundation/ui/layout';
import { Tap } from '@/foundation/ui/Tap';
import { H } from '@/foundation/ui/text';
import { c, themed } from '@/foundation/ui/theme';
import { RIGHT } from '@/kits/games/views/look';
import { Pop } from '@/kits/games/views/Pop';
import { useGameState } from '../kit/useGameState';
import { NONE_TURNED, turnCard, type MatchCard } from './pairs';

const GAP = 8;
/** What stands above the cards and below them, in a window that is too low for large ones. */
const AROUND_CARDS = 200;
/** In a still lower window, the page scrolls. */
const SMALLEST = 64;
const MISMATCH_MS = 900;
const WIN_MS = 500;

interface Props {
  cards: readonly MatchCard[];
  onWin: (tries: number) => void;
  onFlip?: (place: number) => void;
}

export function MatchBoard({ cards, onWin, onFlip }: Props) {
  const later = useLater();
  const [{ open, matched, tries }, board] = useGameState(() => NONE_TURNED);
  const [columns, largest] = cards.length === 24 ? [6, 92] : [4, 104];
  const rows = cards.length / columns;
  const fitting = Math.floor((useWindowDimensions().height - AROUND_CARDS) / rows) - GAP;
  const size = Math.min(largest, Math.floor(usePageWidth() / columns) - GAP, Math.max(fitting, SMALLEST));

  function turn(place: number) {
    const next = turnCard(board.getState(), cards, place);
    if (!next) return;
    board.setState(next);
    onFlip?.(place);
    if (next.open.length === 2) later(() => board.setState({ open: [] }), MISMATCH_MS);
    if (next.matched.length === cards.length) later(() => onWin(next.tries), WIN_MS);
  }

  return (
    <View style={s.game}>
      <H>{tries === 0 ? 'Find the pairs!' : `${tries} tries`}</H>
      <Group aria-label="Cards" style={[s.board, { width: columns * (size + GAP) }]}>
        {cards.map((card, place) => (
          <CardView
            key={place}
            card={card}
            size={size}
            open={open.includes(place)}
            matched={matched.includes(place)}
            onPress={() => turn(place)}
          />
        ))}
      </Group>
    </View>
  );
}

interface CardProps {
  card: MatchCard;
  size: number;
  open: boolean;
  matched: boolean;
  onPress: () => void;
}

function CardView({ card: { face, word }, size, open, matched, onPress }: CardProps) {
  const up = open || matched;
  return (
    <Tap
      label={up ? (word ?? face) : 'card'}
      onPress={onPress}
      pressedOpacity={up ? 1 : 0.85}
      style={[s.card, { width: size, height: size }, open && s.open, matched && s.matched]}
    >
      {up ? (
        <Pop style={s.front}>
          <Text style={{ fontSize: size * (word ? 0.42 : 0.55) }}>{face}</Text>
          {!!word && (
            <Text style={[s.word, { fontSize: Math.max(14, size * 0.17) }, matched && s.matchedWord]}>
              {word}
            </Text>
          )}
        </Pop>
      ) : (
        <Text style={[s.back, { fontSize: size * 0.42 }]}>?</Text>
      )}
    </Tap>
  );
}

const s = themed(() => ({
  game: { alignItems: 'center', gap: 12 },
  board: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: GAP },
  card: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 14,
    borderWidth: 3,
    borderColor: c.line,
    backgroundColor: c.plum,
  },
  open: { backgroundColor: c.card },
  matched: { backgroundColor: RIGHT, borderColor: c.basil },
  front: { alignItems: 'center' },
  back: { fontWeight: '800', color: '#fff' },
  word: { fontWeight: '800', color: c.ink },
  matchedWord: { color: HUE.ink },
}));
