import { useState } from 'react';
import { useGamesToday } from '@/features/games/menu/calls';
import { GameTiles } from '@/features/games/menu/GameTiles';
import { Readers } from '@/features/games/menu/Readers';
import { Scores } from '@/features/games/menu/Scores';
import { learnTiles, playTiles } from '@/features/games/menu/tiles';
import { todayLine } from '@/features/games/menu/todayLine';
import { useMe } from '@/foundation/session/useMe';
import { Choice } from '@/foundation/ui/Choice';
import { Screen } from '@/foundation/ui/Screen';
import { Err, P } from '@/foundation/ui/text';
import { useTheme } from '@/foundation/ui/theme';
import { useMoneyName } from '@/kits/money/names';

const TABS = [
  ['play', '🎲 Play'],
  ['learn', '📚 Learn'],
  ['scores', '🏆 Scores'],
] as const;

export default function Games() {
  useTheme();
  useMoneyName();
  const { features, role } = useMe();
  const { data: info, error, reload } = useGamesToday();
  const [tab, setTab] = useState<(typeof TABS)[number][0]>('play');

  return (
    <Screen title="Games">
      <Choice options={TABS} value={tab} onChange={setTab} />
      <Err msg={error} />
      {/* A kid's line keeps its place until it comes, so that no game moves under a finger. */}
      {(info?.today || (role === 'kid' && !info)) && (
        <P muted bold>
          {info?.today ? todayLine(info.today) : ' '}
        </P>
      )}
      {tab === 'play' && <GameTiles tiles={playTiles()} />}
      {tab === 'learn' && <GameTiles tiles={learnTiles(!!features.life)} />}
      {tab === 'learn' && info?.role === 'grownup' && <Readers people={info.people} onSaved={reload} />}
      {tab === 'scores' && <Scores />}
    </Screen>
  );
}
