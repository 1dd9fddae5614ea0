import { Redirect } from 'expo-router';
import { PlayShell } from '@/features/games/shell/PlayShell';
import { RacePage } from '@/features/games/shell/RacePage';
import { PLAY_VIEWS, RACE_VIEW } from '@/features/games/shell/views';
import { useParams } from '@/foundation/ui/hooks/useParams';
import { Screen } from '@/foundation/ui/Screen';
import { P } from '@/foundation/ui/text';
import { useTheme } from '@/foundation/ui/theme';
import { playGame } from '@/kits/games/catalogue/play';

export default function Play() {
  useTheme();
  const game = playGame(useParams<'game'>().game);

  if (!game) {
    return (
      <Screen title="Play">
        <P>No such game.</P>
      </Screen>
    );
  }
  if (game.key === 'pict') return <Redirect href="/draw/pictionary" />;
  if (game.key === 'race') return <RacePage game={game} fetchView={RACE_VIEW} />;
  return <PlayShell key={game.key} game={game} fetchView={PLAY_VIEWS[game.key]} />;
}
