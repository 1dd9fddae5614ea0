/*
 * Draws the nine cells as buttons and hands the index of a pressed one on as a move. The winning
 * line is worked out from the cells at each render, so it needs no field in the state.
 */
import { Text } from 'react-native';
import { Group } from '@/foundation/ui/layout';
import { Tap } from '@/foundation/ui/Tap';
import { c, themed } from '@/foundation/ui/theme';
import { Pop } from '@/kits/games/views/Pop';
import type { BoardProps } from '../turns';
import { useShrunk } from '../useShrunk';
import { line3, type TttMove, type TttState } from './rules';

const GAP = 9;

export function TttBoard({ view, canMove, onMove }: BoardProps<TttState, TttMove>) {
  const size = useShrunk(104, 3, 2 * GAP);
  const line = line3(view.b);
  // Exactly three cells and two gaps wide, so that the row wraps after every third cell: cells of
  // 104 make 3 × 104 + 18 = 330.
  return (
    <Group aria-label="Tic-tac-toe board" style={[s.board, { width: 3 * size + 2 * GAP }]}>
      {view.b.map((mark, i) => (
        <Tap
          key={i}
          label={mark || `square ${i + 1}`}
          disabled={!canMove || !!mark}
          onPress={() => onMove({ i })}
          style={[
            s.cell,
            { width: size, height: size },
            i === view.last && s.last,
            line?.includes(i) && s.won,
          ]}
        >
          {!!mark && (
            <Pop>
              <Text style={[s.mark, { color: mark === 'X' ? c.tomato : c.sky }]}>{mark}</Text>
            </Pop>
          )}
        </Tap>
      ))}
    </Group>
  );
}

/**
 * In a cell's style list `won` follows `last`, so the winning move gets the mustard border instead
 * of the sky one.
 */
const s = themed(() => ({
  board: { alignSelf: 'center', flexDirection: 'row', flexWrap: 'wrap', gap: GAP },
  cell: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 16,
    borderWidth: 3,
    borderColor: c.line,
    backgroundColor: c.card,
  },
  last: { borderColor: c.sky },
  won: { borderColor: c.mustard, backgroundColor: '#FFF0B3' },
  mark: { fontSize: 64, fontWeight: '800' },
}));
