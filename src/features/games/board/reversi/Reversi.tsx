/*
 * Plays reversi on one screen. useLocalGame keeps the position and runs each move through `place`,
 * and the position it returns feeds the score, the note about a skipped turn and the board, whose
 * taps come back through `board`.
 */
import type { GameProps } from '@/kits/games/play/records';
import { seatName } from '../../kit/seats';
import { Note, Score, SteadyStatus, Table } from '../lines';
import { endLine, type Seats } from '../report';
import { LOCAL_ROOM } from '../SquareGrid';
import type { Side } from '../turns';
import { unmarked, useLocalGame } from '../useLocalGame';
import { reversiCpu } from './computer';
import { ReversiBoard } from './ReversiBoard';
import { discCounts, place, startReversi } from './rules';

function passNote(passed: Side, { names, cpu }: Seats): string {
  // The side that moves again is the one that was not skipped, so it is "your" turn when the
  // computer, side 1, had to pass.
  const whose = cpu && passed === 1 ? 'your' : 'the same player’s';
  return `${seatName(names, passed, cpu)} can’t go, so it’s ${whose} turn again.`;
}

export function Reversi(props: GameProps) {
  const { game, seats, board } = useLocalGame(props, {
    start: startReversi,
    play: place,
    computer: (position) => reversiCpu(position),
    thinkMs: () => 550,
    endMs: () => 700,
    // Counts the discs of the final position; endLine puts the larger count first, whoever won.
    banner: (end, seated, { b }) => endLine(end, seated, discCounts(b)),
  });

  return (
    <Table>
      <SteadyStatus>
        <Score seats={seats} game={game} score={discCounts(game.b)} />
      </SteadyStatus>
      <Note letters={55} text={game.passed === undefined ? '' : passNote(game.passed, seats)} />
      <ReversiBoard {...board} view={unmarked(game)} room={LOCAL_ROOM} />
    </Table>
  );
}
