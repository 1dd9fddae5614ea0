import type { GameProps } from '@/kits/games/play/records';
import { seatName } from '../../kit/seats';
import { Score, SteadyStatus, Table } from '../lines';
import { endLine } from '../report';
import { unmarked, useLocalGame } from '../useLocalGame';
import { dotsCpu } from './computer';
import { DotsBoard } from './DotsBoard';
import { dotsSize, draw, startDots } from './rules';

export function Dots(props: GameProps) {
  const { game, seats, board } = useLocalGame(props, {
    start: () => startDots(dotsSize(props.opts.size)),
    play: draw,
    computer: (position) => dotsCpu(position),
    thinkMs: () => 600,
    endMs: () => 700,
    banner: (end, seated, { score }) => endLine(end, seated, score),
  });
  const names = [0, 1].map((seat) => seatName(seats.names, seat, seats.cpu));

  return (
    <Table>
      <SteadyStatus>
        <Score seats={seats} game={game} score={game.score} />
      </SteadyStatus>
      <DotsBoard {...board} view={unmarked(game)} names={names} reserve={330} />
    </Table>
  );
}
