import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Btn } from '@/foundation/ui/Btn';
import type { BattleshipView } from '../../board/battleship/rules';
import { FLEET } from '../../board/battleship/sea';
import { Seas } from '../../board/battleship/Seas';
import { C4Board } from '../../board/c4/C4Board';
import { CheckersGrid } from '../../board/checkers/CheckersGrid';
import type { CheckersState } from '../../board/checkers/rules';
import { DotsBoard } from '../../board/dots/DotsBoard';
import type { DotsState } from '../../board/dots/rules';
import { Caption, Table } from '../../board/lines';
import { MancalaTray } from '../../board/mancala/MancalaTray';
import type { MancalaState } from '../../board/mancala/rules';
import { ReversiBoard } from '../../board/reversi/ReversiBoard';
import type { ReversiState } from '../../board/reversi/rules';
import { useFamiliesRoom } from '../../board/SquareGrid';
import { TttBoard } from '../../board/ttt/TttBoard';
import type { BoardProps } from '../../board/turns';
import type { TurnGame, TurnMove } from '../records';
import type { TurnGameKey, Views } from '../rules/turnGames';
import { sideLabel } from '../texts';
import { ChessBoard } from './ChessBoard';

/** The names of the players, how the game stands and its last note, all with bigger text. */
const ABOVE_SEAS = 320;

interface Props extends Pick<BoardProps<unknown, TurnMove>, 'canMove' | 'onMove'> {
  game: TurnGame;
}

type Board<Key extends TurnGameKey> = (board: BoardProps<Views[Key], TurnMove>, names: string[]) => ReactNode;

const BOARDS: { [Key in TurnGameKey]: Board<Key> } = {
  ttt: (board) => <TttBoard {...board} />,
  c4: (board) => <C4Board {...board} />,
  chess: (board) => <ChessBoard {...board} />,
  checkers: (board) => <CheckersBoard {...board} />,
  reversi: (board) => <FamiliesReversi {...board} />,
  dots: (board, names) => <FamiliesDots {...board} names={names} />,
  mancala: (board) => <MancalaBoard {...board} />,
  battleship: (board) => <BattleshipBoard {...board} />,
};

const boardOf = <Key extends TurnGameKey>(game: Key): Board<Key> => BOARDS[game];

/** The board that belongs to a game, with the position that the server sent. */
export function TurnBoard({ game: { game, view, viewSide, sides, home }, ...moving }: Props) {
  // A newer server may know a game that this app has no board for.
  if (!view || !Object.hasOwn(BOARDS, game)) return null;
  const names = sides.map((side) => sideLabel(side, home));
  return boardOf(game)({ ...moving, side: viewSide ?? null, view }, names);
}

function CheckersBoard(board: BoardProps<CheckersState, TurnMove>) {
  const { view, side, canMove, onMove } = board;
  return (
    <Table>
      <CheckersGrid {...board} room={useFamiliesRoom()} turned={side === 1} />
      {view.chain && canMove && (
        <Btn label="Stop jumping" onPress={() => onMove({ stop: true })} style={s.stop} />
      )}
    </Table>
  );
}

function FamiliesReversi(board: BoardProps<ReversiState, TurnMove>) {
  return <ReversiBoard {...board} room={useFamiliesRoom()} />;
}

function FamiliesDots(board: BoardProps<DotsState, TurnMove> & { names: string[] }) {
  return <DotsBoard {...board} reserve={useFamiliesRoom().reserve} />;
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
      <Seas {...board} theirTitle="🎯 Their sea" above={ABOVE_SEAS} />
    </Table>
  );
}

const s = StyleSheet.create({ stop: { alignSelf: 'center' } });
