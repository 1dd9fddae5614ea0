import { GameMenu } from '@/features/games/learn/GameMenu';
import { Screen } from '@/foundation/ui/Screen';
import { useTheme } from '@/foundation/ui/theme';
import { withEmoji } from '@/foundation/words';
import { MATH1_GAMES, MATH1_TILE } from '@/kits/games/catalogue/math1';

const ENTRIES = MATH1_GAMES.map((game) => ({ ...game, route: `/games/learn/${game.key}` }));

export default function Math1() {
  useTheme();
  return (
    <Screen title={withEmoji(MATH1_TILE)}>
      <GameMenu entries={ENTRIES} />
    </Screen>
  );
}
