import { router } from 'expo-router';
import { Text, View } from 'react-native';
import { Card } from '@/foundation/ui/layout';
import { Tap } from '@/foundation/ui/Tap';
import { H, P } from '@/foundation/ui/text';
import { c, legible, themed } from '@/foundation/ui/theme';
import { gameRoute } from './calls';
import type { TurnGame, TurnGameList } from './records';
import { sectionsOf } from './standing';
import { stateText, vsText } from './texts';

export function GameSections({ list: { games, catalog, role } }: { list: TurnGameList }) {
  const emojiOf = ({ game }: TurnGame) => catalog.find(({ key }) => key === game)?.emoji ?? '🎲';
  return sectionsOf(games, role).map((section) => (
    <Card key={section.heading} aria-label={section.heading}>
      <H>{section.heading}</H>
      {section.games.map((game) => (
        <GameRow key={game.id} game={game} emoji={emojiOf(game)} />
      ))}
    </Card>
  ));
}

function GameRow({ game, emoji }: { game: TurnGame; emoji: string }) {
  return (
    <Tap onPress={() => router.navigate(gameRoute(game.id))} style={s.row}>
      <Text aria-hidden style={s.emoji}>
        {emoji}
      </Text>
      <View style={s.words}>
        <Text style={s.title}>{`${game.title} · ${vsText(game)}`}</Text>
        <P muted style={game.yourTurn && s.yourTurn}>
          {stateText(game)}
        </P>
      </View>
      <Text aria-hidden style={s.arrow}>
        ›
      </Text>
    </Tap>
  );
}

const s = themed(() => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 56,
    paddingTop: 10,
    borderTopWidth: 1,
    borderTopColor: c.line,
  },
  emoji: { minWidth: 36, fontSize: 28, textAlign: 'center', color: c.ink },
  words: { flex: 1 },
  title: { fontSize: 18, fontWeight: '800', color: c.ink },
  yourTurn: { fontWeight: '800', color: legible(c.tomato) },
  arrow: { fontSize: 28, color: c.muted },
}));
