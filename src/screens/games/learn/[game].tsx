import { Quiz } from '@/features/games/learn/Quiz';
import { useParams } from '@/foundation/ui/hooks/useParams';
import { NothingNow } from '@/foundation/ui/NothingNow';
import { Screen } from '@/foundation/ui/Screen';
import { useTheme } from '@/foundation/ui/theme';
import { withEmoji } from '@/foundation/words';
import { learnGame } from '@/kits/games/catalogue/learn';

export default function LearnGame() {
  useTheme();
  const game = learnGame(useParams<'game'>().game);
  return (
    <Screen title={game ? withEmoji(game) : 'Learn'}>
      {game ? <Quiz key={game.key} game={game} /> : <NothingNow emoji="🎲" words="No such game." />}
    </Screen>
  );
}
