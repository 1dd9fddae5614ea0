import { Screen } from '@/foundation/ui/Screen';
import { withEmoji } from '@/foundation/words';
import type { PlayGameDef } from '@/kits/games/catalogue/records';
import { useGamesInfo } from '@/kits/games/players/usePlayers';
import type { GamesInfo } from '@/kits/games/records';
import { GettingReady } from '@/kits/games/views/GettingReady';
import { useFetchedView, type FetchView } from './useFetchedView';

export function RacePage({
  game,
  fetchView,
}: {
  game: PlayGameDef;
  fetchView: FetchView<{ info: GamesInfo }>;
}) {
  const { View: Race, error: fetchError } = useFetchedView(fetchView);
  const { info, error } = useGamesInfo();
  return (
    <Screen title={withEmoji(game)}>
      {Race && info ? <Race info={info} /> : <GettingReady error={error || fetchError} />}
    </Screen>
  );
}
