import { StyleSheet } from 'react-native';
import { Btn } from '@/foundation/ui/Btn';
import type { BattleshipView } from '../../board/battleship/rules';
import { FLEET } from '../../board/battleship/sea';
import { Seas } from '../../board/battleship/Seas';
import { C4Board } from '../../board/c4/C4Board';
import { CheckersGrid } from '../../board/checkers/CheckersGrid';
import type { CheckersState } from '../../board/checkers/rules';
import { DotsBoard } from '../../board/dots/DotsBoard';
import { Caption, Table } from '../../board/lines';
import { MancalaTray } from '../../board/mancala/MancalaTray';
import type { MancalaState } from '../../board/mancala/rules';
import { ReversiBoard } from '../../board/reversi/ReversiBoard';
import { RESERVE } from '../../board/SquareGrid';
import { TttBoard } from '../../board/ttt/TttBoard';
import type { BoardProps } from '../../board/turns';
import type { TurnGame, TurnMove } from '../records';
import type { Views } from '../rules/turnGames';
import { ChessBoard } from './ChessBoard';

interface Props extends Pick<BoardProps<unknown, TurnMove>, 'canMove' | 'onMove'> {
  game: TurnGame;
}

/** The board that belongs to a game, with the position that the server sent. */
export function TurnBoard({ game: { game, view, viewSide, sides }, ...moving }: Props) {
  if (!view) return null;
  const board = { ...moving, side: viewSide };
  switch (game) {
    case 'ttt':
      return <TttBoard {...board} view={view as Views['ttt']} />;
    case 'c4':
      return <C4Board {...board} view={view as Views['c4']} />;
    case 'chess':
      return <ChessBoard {...board} view={view as Views['chess']} />;
    case 'checkers':
      return <CheckersBoard {...board} view={view as Views['checkers']} />;
    case 'reversi':
      return <ReversiBoard {...board} view={view as Views['reversi']} />;
    case 'dots':
      return <DotsBoard {...board} view={view as Views['dots']} names={sides.map(({ name }) => name)} />;
    case 'mancala':
      return <MancalaBoard {...board} view={view as Views['mancala']} />;
    default:
      return <BattleshipBoard {...board} view={view as Views['battleship']} />;
  }
}

function CheckersBoard(board: BoardProps<CheckersState, TurnMove>) {
  const { view, side, canMove, onMove } = board;
  return (
    <Table>
      <CheckersGrid {...board} reserve={RESERVE.families} turned={side === 1} />
      {view.chain && canMove && (
        <Btn label="Stop jumping" onPress={() => onMove({ stop: true })} style={s.stop} />
      )}
    </Table>
  );
}

function MancalaBoard(board: BoardProps<MancalaState, TurnMove>) {
  return (
    <Table>
      <MancalaTray {...board} near={board.side ?? 0} />
      <Caption>Your pits: bottom row, your store on the right</Caption>
    </Table>
  );
}

function BattleshipBoard(board: BoardProps<BattleshipView, TurnMove>) {
  const [yours, theirs] = board.view.left;
  return (
    <Table>
      <Caption>{`Ships left: theirs ${theirs} of ${FLEET.length} · yours ${yours} of ${FLEET.length}`}</Caption>
      <Seas {...board} theirTitle="🎯 Their sea" />
    </Table>
  );
}

const s = StyleSheet.create({ stop: { alignSelf: 'center' } });
