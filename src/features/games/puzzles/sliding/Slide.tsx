import { View } from 'react-native';
import { useLater } from '@/foundation/ui/hooks/useLater';
import { Group } from '@/foundation/ui/layout';
import { Tap } from '@/foundation/ui/Tap';
import { c, themed } from '@/foundation/ui/theme';
import type { GameProps } from '@/kits/games/play/records';
import { Status } from '../../kit/Status';
import { useFit } from '../../kit/useFit';
import { useGameState } from '../../kit/useGameState';
import { Glyph, squareStyle } from '../kit/boardViews';
import { besideGap, GAP, isSolved, slid, startBoard } from './slideRules';

const SPACING = 8;
const WIN_MS = 400;

export function Slide({ mode, onEnd }: GameProps) {
  const later = useLater();
  const { size, onLayout } = useFit(480, 300);
  const n = Number(mode) || 3;
  const [{ board, moves }, game] = useGameState(() => ({ board: startBoard(n), moves: 0 }));

  function tap(square: number) {
    const before = game.getState();
    if (isSolved(before.board) || !besideGap(before.board).includes(square)) return;
    const after = { board: slid(before.board, square), moves: before.moves + 1 };
    game.setState(after);
    if (isSolved(after.board))
      later(() => onEnd({ result: 'win' }, `Solved in ${after.moves} moves! 🎉`), WIN_MS);
  }

  const side = Math.floor((size - (n - 1) * SPACING) / n);
  return (
    <View onLayout={onLayout} style={s.game}>
      <Status>{`${moves} moves`}</Status>
      <Group aria-label="Tiles" style={[s.board, { width: size }]}>
        {board.map((tile, square) =>
          tile === GAP ? (
            <View key={tile} role="img" aria-label="gap" style={[squareStyle(side), s.gap]} />
          ) : (
            <Tap key={tile} onPress={() => tap(square)} style={[squareStyle(side, c.slate), s.tile]}>
              <Glyph size={side * 0.42} color="#fff">
                {tile}
              </Glyph>
            </Tap>
          ),
        )}
      </Group>
    </View>
  );
}

const s = themed(() => ({
  game: { alignItems: 'center', gap: 10 },
  board: { flexDirection: 'row', flexWrap: 'wrap', gap: SPACING },
  tile: { borderRadius: 16, borderBottomWidth: 5, borderColor: '#00000033' },
  gap: { borderRadius: 16, borderWidth: 3, borderStyle: 'dashed', borderColor: c.line },
}));
