/*
 * Plays tic-tac-toe on one screen. useLocalGame keeps the position, runs moves through playTtt and
 * asks tttCpu for the computer's; the status line and the board are drawn from the position it
 * returns.
 */
import type { GameProps } from '@/kits/games/play/records';
import { seatName } from '../../kit/seats';
import { Status } from '../../kit/Status';
import { Table } from '../lines';
import { turnAgainstComputer } from '../report';
import { unmarked, useLocalGame } from '../useLocalGame';
import { tttCpu } from './computer';
import { MARKS, playTtt, startTtt } from './rules';
import { TttBoard } from './TttBoard';

export function TicTacToe(props: GameProps) {
  const { game, seats, board } = useLocalGame(props, {
    start: startTtt,
    play: playTtt,
    // The mode goes along because tttCpu searches on every move in "hard" but on a share of them
    // otherwise.
    computer: ({ b }) => tttCpu(b, props.mode),
    thinkMs: () => 450,
    endMs: () => 700,
  });
  const mark = MARKS[game.turn];
  const status = seats.cpu
    ? turnAgainstComputer(game.turn, mark)
    : `${seatName(seats.names, game.turn)}’s turn (${mark})`;

  return (
    <Table>
      <Status>{!game.end && status}</Status>
      <TttBoard {...board} view={unmarked(game)} />
    </Table>
  );
}
