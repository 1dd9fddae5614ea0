import type { GameProps } from '@/kits/games/play/records';
import { seatName } from '../../kit/seats';
import { Status } from '../../kit/Status';
import { Table } from '../lines';
import { turnAgainstComputer } from '../report';
import { useLocalGame } from '../useLocalGame';
import { C4Board } from './C4Board';
import { cpuCol } from './computer';
import { DISC_NAMES, drop, startC4 } from './rules';

export function ConnectFour(props: GameProps) {
  const { game, seats, board } = useLocalGame(props, {
    start: startC4,
    play: drop,
    computer: ({ b }) => ({ col: cpuCol(b) }),
    thinkMs: () => 500,
    endMs: ({ winner }) => (winner === null ? 500 : 700),
  });
  const colour = DISC_NAMES[game.turn];
  const status = seats.cpu
    ? turnAgainstComputer(game.turn, colour)
    : `${seatName(seats.names, game.turn)} (${colour})’s turn`;

  return (
    <Table>
      <Status>{!game.end && status}</Status>
      <C4Board {...board} view={game} falling />
    </Table>
  );
}
