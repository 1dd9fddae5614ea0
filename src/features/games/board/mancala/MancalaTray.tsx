import { StyleSheet, Text, View } from 'react-native';
import { clamp } from '@/foundation/clamp';
import { HUE } from '@/foundation/ui/colors';
import { Group } from '@/foundation/ui/layout';
import { circle } from '@/foundation/ui/marks';
import { Tap } from '@/foundation/ui/Tap';
import { PC } from '../../kit/seats';
import { useFit } from '../../kit/useFit';
import { other, type BoardProps, type Side } from '../turns';
import { pitsOf, seedsIn, stores, type MancalaMove, type MancalaState } from './rules';

const HOLLOW = '#E9D3B0';
const ROW_GAP = 12;

interface Props extends BoardProps<MancalaState, MancalaMove> {
  /** The side whose pits are the bottom row, with its store on the right. */
  near: Side;
}

export function MancalaTray({ view, side, canMove, onMove, near }: Props) {
  const { size, onLayout } = useFit(900, 0);
  const width = clamp(Math.floor((size - 60) / 8), 34, 110);
  const far = other(near);

  function pitFor(owner: Side, pit: number) {
    const seeds = seedsIn(view.pits, pit);
    const playable = canMove && owner === side && seeds > 0;
    return (
      <Tap
        key={pit}
        label={`${seeds} seeds`}
        disabled={!playable}
        onPress={() => onMove({ pit })}
        style={[
          s.hollow,
          circle(width),
          playable && { backgroundColor: '#FFE9A8', borderColor: PC[owner] },
          pit === view.last && { borderColor: HUE.ink },
        ]}
      >
        <Text style={[s.count, { fontSize: width * 0.4 }]}>{seeds}</Text>
      </Tap>
    );
  }

  return (
    <View onLayout={onLayout}>
      <Group aria-label="Mancala board" style={s.tray}>
        <Store owner={far} seeds={stores(view.pits)[far]} width={width} />
        <View style={s.rows}>
          <View style={s.row}>
            {pitsOf(far)
              .reverse()
              .map((pit) => pitFor(far, pit))}
          </View>
          <View style={s.row}>{pitsOf(near).map((pit) => pitFor(near, pit))}</View>
        </View>
        <Store owner={near} seeds={stores(view.pits)[near]} width={width} />
      </Group>
    </View>
  );
}

function Store({ owner, seeds, width }: { owner: Side; seeds: number; width: number }) {
  return (
    <View style={[s.hollow, circle(width), { height: 2 * width + ROW_GAP, borderColor: PC[owner] }]}>
      <Text style={[s.count, { fontSize: width * 0.45, color: PC[owner] }]}>{seeds}</Text>
    </View>
  );
}

const s = StyleSheet.create({
  tray: {
    alignSelf: 'center',
    flexDirection: 'row',
    gap: 6,
    padding: 8,
    borderRadius: 24,
    backgroundColor: '#C49A6C',
  },
  rows: { gap: ROW_GAP },
  row: { flexDirection: 'row', gap: 6 },
  hollow: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 3,
    borderColor: '#B08A5A',
    backgroundColor: HOLLOW,
  },
  count: { fontWeight: '800', color: '#3B2A1A' },
});
