import { Btn } from '@/foundation/ui/Btn';
import { NotLoaded } from '@/foundation/ui/NotLoaded';
import { Outcome } from '@/foundation/ui/Outcome';
import { Screen } from '@/foundation/ui/Screen';
import { Accept } from './Accept';
import { TurnBoard } from './boards/TurnBoard';
import { GameButtons } from './GameButtons';
import { SidesCard } from './SidesCard';
import { canMoveIn } from './standing';
import { useTurnGame } from './useTurnGame';

export function GamePage({ id }: { id: string }) {
  const controls = useTurnGame(id);
  const { game, error, busy, chosen } = controls;

  if (!game) {
    return (
      <Screen title="🎲 Game">
        <NotLoaded error={error} spinner />
      </Screen>
    );
  }

  const invited = game.status === 'invited';
  return (
    <Screen title={`🎲 ${game.title}`} top={<Outcome pinned error={error} />}>
      <SidesCard game={game} controls={controls} />
      {invited && game.invitedUs && <Accept id={id} onStarted={controls.show} />}
      {invited && (
        <Btn label={game.invitedUs ? 'No thanks' : 'Take the invite back'} onPress={controls.decline} />
      )}
      <TurnBoard game={game} canMove={!busy && canMoveIn(game, chosen)} onMove={controls.move} />
      <GameButtons game={game} controls={controls} />
    </Screen>
  );
}
