import { useState } from 'react';
import { Btn } from '@/foundation/ui/Btn';
import { useAction } from '@/foundation/ui/hooks/useAction';
import { useLoad } from '@/foundation/ui/hooks/useLoad';
import { Card } from '@/foundation/ui/layout';
import { Err, H } from '@/foundation/ui/text';
import { Chooser } from '@/kits/games/views/Chooser';
import { actInTurnGame, loadTurnGames } from './calls';
import { firstPlayer, playersOffered, stillOffered } from './offers';
import type { TurnGame } from './records';

/** Says yes to an invite, naming who plays for us. */
export function Accept({ id, onStarted }: { id: string; onStarted: (game: TurnGame) => void }) {
  const { data: list, error: loadError } = useLoad('turn games', loadTurnGames, { once: true });
  const { busy, error, run } = useAction();
  const [picked, setPicked] = useState<string>();
  if (!list) return <Err msg={loadError} />;

  const players = playersOffered(list);
  const player = stillOffered(players, picked) ?? firstPlayer(list);
  const accept = () => run(async () => onStarted((await actInTurnGame(id, 'accept', { player })).game));

  return (
    <Card>
      <H>Who plays for us?</H>
      <Chooser options={players} value={player} onPick={setPicked} />
      <Err msg={error} />
      <Btn label="Let’s play!" kind="primary" busy={busy} onPress={accept} />
    </Card>
  );
}
