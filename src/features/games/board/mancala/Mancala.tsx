import type { GameProps } from '@/kits/games/play/records';
import { Status, Who } from '../../kit/Status';
import { Caption, Mover, Note, Table } from '../lines';
import { endLine } from '../report';
import { unmarked, useLocalGame } from '../useLocalGame';
import { mancalaCpu } from './computer';
import { MancalaTray } from './MancalaTray';
import { playMancala, startMancala, stores } from './rules';

export function Mancala(props: GameProps) {
  const { game, note, seats, board } = useLocalGame(props, {
    start: startMancala,
    play: playMancala,
    computer: (position) => mancalaCpu(position),
    thinkMs: () => 700,
    endMs: () => 800,
    banner: (end, seated, { pits }) => endLine(end, seated, stores(pits)),
  });

  return (
    <Table>
      <Status>{!game.end && <Mover seats={seats} turn={game.turn} hint=": tap one of your pits" />}</Status>
      <Note letters={35} text={note} />
      <MancalaTray {...board} view={unmarked(game)} near={0} />
      <Caption>
        <Who {...seats} i={1} />
        {': top row, store on the left · '}
        <Who {...seats} i={0} />
        {': bottom row, store on the right'}
      </Caption>
    </Table>
  );
}
