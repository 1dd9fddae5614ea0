import { Text, View } from 'react-native';
import { useStore } from 'zustand';
import { clamp } from '@/foundation/clamp';
import { range } from '@/foundation/range';
import { HUE } from '@/foundation/ui/colors';
import { Tap } from '@/foundation/ui/Tap';
import { H } from '@/foundation/ui/text';
import { c, themed } from '@/foundation/ui/theme';
import { plural } from '@/foundation/words';
import type { GameProps } from '@/kits/games/play/records';
import { BigButton } from '@/kits/games/views/BigButton';
import { RIGHT } from '@/kits/games/views/look';
import { Pop } from '@/kits/games/views/Pop';
import { useWide } from '../../kit/useFit';
import { seatingOf, speakerName } from '../kit/table';
import { Felt, Say, Seats } from '../kit/tableViews';
import { useTable } from '../kit/useTable';
import { createWar } from './warGame';
import { bigger, dealWar, warOver, type WarSeat } from './warRules';

const SEATS = [0, 1] as const;
const MOST_PIPS = 10;
const PIPS_IN_A_ROW = 5;
const PIP_GAP = 4;
const CARD_HEIGHT = 1.4;
/** What the window's height must hold besides a card, down to the button that flips the next. */
const AROUND_CARDS = 440;

export function War({ opts, onEnd, ...players }: GameProps) {
  const seating = seatingOf(players);
  const names = [speakerName(seating, 0), speakerName(seating, 1)] as const;
  const table = useTable(onEnd, (ports) =>
    createWar(dealWar(opts.level ?? '10', Number(opts.size) || 10), { ...seating, names }, ports),
  );
  const { game, tapped, line } = useStore(table.state);
  const { width, height } = useWide();
  const room = Math.min((Math.min(width, 900) - 80) / 2.4, (height - AROUND_CARDS) / CARD_HEIGHT);
  const w = clamp(Math.floor(room), 110, 170);

  function markOf(seat: WarSeat) {
    if (tapped === null) return undefined;
    if (seat === bigger(game)) return 'right';
    return seat === tapped ? 'wrong' : undefined;
  }

  const scores = SEATS.map((seat) => ({
    name: names[seat],
    text: `${plural(game.won[seat], 'card')} won · ${game.stacks[seat].length} to play`,
  }));
  const cardOf = (seat: WarSeat) => (
    <WarCard
      name={names[seat]}
      n={game.up?.[seat]}
      w={w}
      mark={markOf(seat)}
      onPress={() => table.tapCard(seat)}
    />
  );
  return (
    <View style={s.game}>
      <Seats items={scores} turn={-1} />
      {game.pot.length > 0 && <H style={s.centred}>{`⚔️ War pile: ${plural(game.pot.length, 'card')}`}</H>}
      <Felt>
        {cardOf(0)}
        <Text style={s.name}>vs</Text>
        {cardOf(1)}
      </Felt>
      <Say text={line} />
      {/* The place is kept, so that "New game" never moves under the finger that has just flipped. */}
      <View style={s.flipPlace}>
        {!game.up && !warOver(game) && (
          <BigButton
            filled
            color={c.tomato}
            label="Flip! 🃏"
            onPress={table.flipCards}
            style={s.flip}
            labelStyle={s.flipLabel}
          />
        )}
      </View>
    </View>
  );
}

interface CardProps {
  name: string;
  /** Without a value it lies face down. */
  n?: number;
  w: number;
  mark?: 'right' | 'wrong';
  onPress: () => void;
}

function WarCard({ name, n, w, mark, onPress }: CardProps) {
  const size = { width: w, height: w * CARD_HEIGHT };
  return (
    <View style={s.seat}>
      <Text numberOfLines={1} style={[s.name, { maxWidth: w }]}>
        {name}
      </Text>
      {n === undefined ? (
        <View role="img" aria-label="card" style={[s.card, s.back, size]}>
          <Text style={[s.value, { fontSize: w * 0.4 }]}>⚔️</Text>
        </View>
      ) : (
        <Pop>
          <Tap label={String(n)} onPress={onPress} style={[s.card, size, mark && s[mark]]}>
            <Text style={[s.value, { fontSize: w * 0.48 }]}>{n}</Text>
            {n <= MOST_PIPS && <Pips n={n} size={Math.round(w / 9)} />}
          </Tap>
        </Pop>
      )}
    </View>
  );
}

/** Dots in rows of five, for a child who counts before reading numbers. */
function Pips({ n, size }: { n: number; size: number }) {
  return (
    <View style={[s.pips, { width: PIPS_IN_A_ROW * (size + PIP_GAP), height: 2 * size + PIP_GAP }]}>
      {range(n).map((pip) => (
        <View key={pip} style={[s.pip, { width: size, height: size }]} />
      ))}
    </View>
  );
}

const s = themed(() => ({
  game: { gap: 10 },
  centred: { textAlign: 'center' },
  seat: { alignItems: 'center', gap: 6 },
  name: { fontSize: 19, fontWeight: '800', color: c.ink },
  card: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    borderRadius: 18,
    borderWidth: 5,
    borderColor: '#fff',
    backgroundColor: '#fff',
    boxShadow: '0 2px 6px #00000040',
  },
  back: { backgroundColor: '#8B2E2E' },
  right: { borderColor: c.basil, backgroundColor: RIGHT },
  wrong: { borderColor: c.danger },
  value: { fontWeight: '800', userSelect: 'none', color: HUE.ink },
  pips: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: PIP_GAP },
  pip: { borderRadius: 999, backgroundColor: c.tomato },
  flipPlace: { minHeight: 72, alignItems: 'center' },
  flip: { minWidth: 220, minHeight: 72 },
  flipLabel: { fontSize: 26 },
}));
