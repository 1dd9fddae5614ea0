import type { GameProps } from '@/kits/games/play/records';
import { Caption, SteadyStatus, Table } from '../lines';
import { useLocalGame } from '../useLocalGame';
import { cpuShot } from './computer';
import { battleMessage } from './message';
import { battleshipView, playBattleship, seaOf, startBattleship } from './rules';
import type { BattleshipMove, BattleshipState } from './rules';
import { FLEET } from './sea';
import { Seas } from './Seas';

/** With the player bar and what is said of the last shot. */
const ABOVE_SEAS = 264;

export function Battleship(props: GameProps) {
  const { game, board } = useLocalGame<BattleshipState, BattleshipMove>(props, {
    start: () => startBattleship(),
    play: (position, move) => playBattleship(position, position.turn, move),
    computer: (position) => ({ i: cpuShot(seaOf(position, 0)) }),
    thinkMs: () => 900,
    endMs: () => 900,
    banner: ({ winner }) =>
      winner === 0 ? 'You sank the whole fleet! 🎉' : 'The computer sank your fleet. Try again!',
  });
  const view = battleshipView(game, 0);

  return (
    <Table>
      <SteadyStatus>{battleMessage(game)}</SteadyStatus>
      <Caption>{`Ships left to sink: ${view.left[1]} of ${FLEET.length}  (sizes ${FLEET.join(', ')})`}</Caption>
      <Seas {...board} view={view} side={0} theirTitle="🎯 Computer’s sea" above={ABOVE_SEAS} />
    </Table>
  );
}
