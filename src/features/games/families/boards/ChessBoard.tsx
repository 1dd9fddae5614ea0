import { StyleSheet, Text } from 'react-native';
import { Row } from '@/foundation/ui/layout';
import { Tap } from '@/foundation/ui/Tap';
import { P } from '@/foundation/ui/text';
import { ChessGrid } from '../../board/chess/ChessGrid';
import type { ChessGame, ChessPlay } from '../../board/chess/game';
import { PIECE_INK } from '../../board/chess/look';
import { glyphOf, PIECE_NAME, PROMOTIONS, type Colour, type Promotion } from '../../board/chess/pieces';
import { Table } from '../../board/lines';
import { useFamiliesRoom } from '../../board/SquareGrid';
import { among, cellAt, type FromTo, type Square } from '../../board/squares';
import type { BoardProps } from '../../board/turns';
import { useChosen } from '../../board/useChosen';
import { useWide } from '../../kit/useFit';
import { chessLegal } from '../rules/chess';

export function ChessBoard({ view, side, canMove, onMove }: BoardProps<ChessGame, ChessPlay>) {
  const [selected, setSelected] = useChosen<Square>(view);
  const [promoting, setPromoting] = useChosen<FromTo>(view);
  const colour = side === 1 ? 'b' : 'w';

  function send(move: ChessPlay) {
    setSelected(undefined);
    setPromoting(undefined);
    return onMove(move);
  }

  function press(to: Square) {
    if (!selected || !among(chessLegal(view, ...selected), to))
      return setSelected(cellAt(view.b, to)?.[0] === colour ? to : undefined);
    const promotes = cellAt(view.b, selected) === `${colour}p` && (to[0] === 0 || to[0] === 7);
    const move = { from: selected, to };
    return promotes ? setPromoting(move) : send(move);
  }

  return (
    <Table>
      {canMove && promoting && (
        <Promotions colour={colour} onPick={(promo) => send({ ...promoting, promo })} />
      )}
      <ChessGrid
        game={view}
        selected={selected}
        canMove={canMove}
        room={useFamiliesRoom()}
        turned={side === 1}
        nameOf={(kind) => kind}
        onPress={press}
      />
    </Table>
  );
}

function Promotions({ colour, onPick }: { colour: Colour; onPick: (promo: Promotion) => unknown }) {
  return (
    <Row style={[s.choices, useWide().wide && s.above]}>
      <P bold>Your pawn becomes:</P>
      <Row>
        {PROMOTIONS.map((promo) => (
          <Tap key={promo} label={PIECE_NAME[promo]} onPress={() => onPick(promo)} style={s.piece}>
            <Text style={s.glyph}>{glyphOf(`${colour}${promo}`)}</Text>
          </Tap>
        ))}
      </Row>
    </Row>
  );
}

const s = StyleSheet.create({
  choices: { justifyContent: 'center' },
  // A wide page keeps room above its board, so the board stays put.
  above: { position: 'absolute', bottom: '100%', left: 0, right: 0, paddingBottom: 4 },
  piece: {
    width: 56,
    height: 56,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 14,
    borderWidth: 3,
    borderColor: '#B58863',
    backgroundColor: '#F0D9B5',
  },
  glyph: { fontSize: 40, lineHeight: 48, color: PIECE_INK },
});
