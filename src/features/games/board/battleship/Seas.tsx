import { StyleSheet, View } from 'react-native';
import { Btn } from '@/foundation/ui/Btn';
import { HUE } from '@/foundation/ui/colors';
import { P } from '@/foundation/ui/text';
import { fitSide } from '../../kit/boardSize';
import { useFit, useWide } from '../../kit/useFit';
import { SquareGrid, type SquareLook } from '../SquareGrid';
import { BOARD_SIDE, type Square } from '../squares';
import type { BoardProps } from '../turns';
import type { BattleshipMove, BattleshipView } from './rules';
import { cellOf, SEEN, WATER, type Seen } from './sea';

const GAP = 24;
const WIDEST = 440;
const SIDE_BY_SIDE_FROM = 760;
const OWN_TITLE = '🚢 Your sea';

function cellLook(seen: Seen | undefined, showsShip: boolean): SquareLook {
  const cell = { fill: showsShip ? '#9AA5AE' : HUE.navy, border: { color: '#2D77A8', width: 1 } };
  if (!seen) return { ...cell, label: 'water' };
  const firedAt = { ...cell, disabled: true };
  if (seen === SEEN.miss) return { ...firedAt, label: 'miss', dot: { color: '#E6F2FA', scale: 0.26 } };
  const hit = { ...firedAt, label: 'hit', sign: { text: '💥', scale: 0.6 } };
  return seen === SEEN.sunk ? { ...hit, fill: '#5B5B5B' } : hit;
}

interface Props extends BoardProps<BattleshipView, BattleshipMove> {
  theirTitle: string;
  /** The height of all that stands above the seas in a wide window. */
  above: number;
}

/** The sea to fire at, and the viewer's own. */
export function Seas({ view: { mine, theirs, shots }, side, canMove, onMove, theirTitle, above }: Props) {
  const { size, onLayout } = useFit(1000, 0);
  const { wide, height } = useWide();
  const widest = wide ? fitSide(WIDEST, above, 0, height) : WIDEST;
  const width = Math.min(widest, size >= SIDE_BY_SIDE_FROM ? Math.floor((size - GAP) / 2) : size);
  const grid = { size: Math.floor(width / BOARD_SIDE), frame: '#174A6D' };

  function ownLook(square: Square): SquareLook {
    const cell = cellOf(square);
    return cellLook(mine.shot[cell], (mine.ship?.[cell] ?? WATER) !== WATER);
  }

  return (
    <View onLayout={onLayout} style={s.all}>
      <View style={s.seas}>
        <View style={s.sea}>
          <P style={s.title}>{theirTitle}</P>
          <SquareGrid
            {...grid}
            label={theirTitle}
            disabled={!canMove}
            lookOf={(square) => cellLook(theirs.shot[cellOf(square)], false)}
            onPress={(square) => onMove({ i: cellOf(square) })}
          />
        </View>
        {side !== null && (
          <View style={s.sea}>
            <P style={s.title}>{OWN_TITLE}</P>
            <SquareGrid {...grid} label={OWN_TITLE} lookOf={ownLook} />
          </View>
        )}
      </View>
      {side !== null && shots === 0 && (
        <Btn label="🔀 Move my ships" onPress={() => onMove({ shuffle: true })} style={s.shuffle} />
      )}
    </View>
  );
}

const s = StyleSheet.create({
  all: { gap: 12 },
  seas: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', columnGap: GAP, rowGap: 12 },
  sea: { gap: 4 },
  title: { fontWeight: '800', textAlign: 'center' },
  shuffle: { alignSelf: 'center' },
});
