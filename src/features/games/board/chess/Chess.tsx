import { Text } from 'react-native';
import { LiveText } from '@/foundation/ui/text';
import { c, legible, themed } from '@/foundation/ui/theme';
import type { GameProps } from '@/kits/games/play/records';
import { usePlayVoice } from '../../kit/playVoice';
import { Status } from '../../kit/Status';
import { useGameState } from '../../kit/useGameState';
import { Mover, Steady, Table } from '../lines';
import { endLine } from '../report';
import { LOCAL_ROOM } from '../SquareGrid';
import type { Square } from '../squares';
import { useLocalGame } from '../useLocalGame';
import { ChessGrid } from './ChessGrid';
import { chessCpu } from './computer';
import { drawReason, playChess, startChessGame, type ChessGame, type ChessPlay } from './game';
import { tapSquare, type Picking } from './picking';
import { COLOUR_NAME, PIECE_NAME } from './pieces';

const MESSAGE_SIZE = 18;

export function Chess(props: GameProps) {
  const hints = props.opts.hints === 'yes';
  const { say } = usePlayVoice();
  const [picking, picked] = useGameState((): Picking => ({}));
  const { game, seats, board } = useLocalGame<ChessGame, ChessPlay>(props, {
    start: startChessGame,
    play: playChess,
    computer: (position) => chessCpu(position, props.mode),
    thinkMs: () => 450,
    endMs: () => 900,
    banner: (end, seated, last) =>
      end.winner === null ? `${drawReason(last)}: a tie!` : `Checkmate! ${endLine(end, seated)}`,
  });

  function press(square: Square) {
    const tapped = tapSquare(game, picked.getState(), square, hints);
    picked.setState(tapped.picking, true);
    if (tapped.say) say(tapped.say);
    if (tapped.move) board.onMove(tapped.move);
  }

  return (
    <Table>
      <Status>
        {!game.end && (
          <>
            <Mover seats={seats} turn={board.side} />
            {board.canMove && ` (${COLOUR_NAME[game.turn]})`}
            {game.check && <Text style={s.danger}>{'  check!'}</Text>}
          </>
        )}
      </Status>
      <Steady letters={hints ? 95 : 68} fontSize={MESSAGE_SIZE}>
        <LiveText aria-live="polite" style={[s.message, s.danger]}>
          {picking.message}
        </LiveText>
      </Steady>
      <ChessGrid
        game={game}
        selected={picking.selected}
        canMove={board.canMove}
        room={LOCAL_ROOM}
        hints={hints}
        rings={picking.rings}
        nameOf={(kind) => PIECE_NAME[kind]}
        onPress={press}
      />
    </Table>
  );
}

const s = themed(() => ({
  danger: { color: legible(c.danger) },
  message: { fontSize: MESSAGE_SIZE, fontWeight: '800', textAlign: 'center' },
}));
