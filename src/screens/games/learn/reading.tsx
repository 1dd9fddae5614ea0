import { GameMenu } from '@/features/games/learn/GameMenu';
import { Screen } from '@/foundation/ui/Screen';
import { useTheme } from '@/foundation/ui/theme';
import { withEmoji } from '@/foundation/words';
import { PLAY_GAMES } from '@/kits/games/catalogue/play';
import { READING_GAMES, READING_TILE } from '@/kits/games/catalogue/reading';

const ENTRIES = [
  ...READING_GAMES.map((game) => ({ ...game, route: `/games/learn/${game.key}` })),
  ...PLAY_GAMES.filter(({ group }) => group === 'reading').map((game) => ({
    ...game,
    route: `/games/play/${game.key}`,
  })),
];

export default function Reading() {
  useTheme();
  return (
    <Screen title={withEmoji(READING_TILE)}>
      <GameMenu entries={ENTRIES} />
    </Screen>
  );
}
