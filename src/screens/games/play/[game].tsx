import { Redirect } from 'expo-router';
import { PlayShell } from '@/features/games/shell/PlayShell';
import { RacePage } from '@/features/games/shell/RacePage';
import { PLAY_VIEWS, RACE_VIEW } from '@/features/games/shell/views';
import { useParams } from '@/foundation/ui/hooks/useParams';
import { NothingNow } from '@/foundation/ui/NothingNow';
import { Screen } from '@/foundation/ui/Screen';
import { useTheme } from '@/foundation/ui/theme';
import { playGame } from '@/kits/games/catalogue/play';

export default function Play() {
  useTheme();
  const game = playGame(useParams<'game'>().game);

  if (!game) {
    return (
      <Screen title="Play">
        <NothingNow emoji="🎲" words="No such game." />
      </Screen>
    );
  }
  if (game.key === 'pict') return <Redirect href="/draw/pictionary" />;
  if (game.key === 'race') return <RacePage game={game} fetchView={RACE_VIEW} />;
  return <PlayShell key={game.key} game={game} fetchView={PLAY_VIEWS[game.key]} />;
}
