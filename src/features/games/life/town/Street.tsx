import type { ComponentType, ReactNode } from 'react';
import { Btn } from '@/foundation/ui/Btn';
import { goBackOr } from '@/foundation/ui/navigation';
import { Outcome } from '@/foundation/ui/Outcome';
import { P } from '@/foundation/ui/text';
import { c } from '@/foundation/ui/theme';
import { withEmoji } from '@/foundation/words';
import { BigButton, SayAgain } from '@/kits/games/views/BigButton';
import type { Voice } from '@/kits/games/voice/useVoice';
import { CareerStreet } from '../career/CareerStreet';
import { HomePlace } from '../home/HomePlace';
import { BigRow, PopCard, Scene, Stage } from '../kit/layout';
import { Emoji, Headline } from '../kit/text';
import { useSayOnce } from '../kit/useSayOnce';
import type { LifeHome, Titled } from '../records';
import type { LifeView } from '../rules/places';
import { LifeCards } from '../self/LifeCards';
import { Me } from '../self/Me';
import { Think } from '../self/Think';
import { Bank } from '../shops/Bank';
import { GoalPoster } from '../shops/GoalPoster';
import { Store } from '../shops/Store';
import type { PlaceProps } from './place';
import { Town } from './Town';
import { useLife } from './useLife';

const VIEWS: Record<LifeView | 'timeup', ComponentType<PlaceProps>> = {
  map: Town,
  career: CareerStreet,
  home: HomePlace,
  bank: Bank,
  store: Store,
  goal: GoalPoster,
  cards: LifeCards,
  think: Think,
  me: Me,
  timeup: TimeUp,
};

interface Props {
  personId: string;
  home: LifeHome;
  voice: Voice;
  playerBar: ReactNode;
}

/** One player's game: the town, or one of its places. */
export function Street({ personId, home, voice, playerBar }: Props) {
  const { p, error, view, badges, clearBadges, ...doings } = useLife(personId, home, voice);
  const Shown = VIEWS[view];
  const back = (
    <BigButton emoji="🗺️" label="Back to the town" color={c.slate} onPress={() => doings.go('map')} />
  );
  return (
    <>
      {playerBar}
      <Outcome error={error} />
      {badges.length > 0 && <BadgePop key={badges[0]?.id} badges={badges} onDone={clearBadges} />}
      {p ? <Shown p={p} home={home} back={back} {...doings} /> : <P muted>Opening your street…</P>}
    </>
  );
}

function BadgePop({ badges, onDone }: { badges: Titled[]; onDone: () => void }) {
  return (
    <PopCard color={c.mustard}>
      <Headline>🏅 New badge!</Headline>
      {badges.map((badge) => (
        <Headline key={badge.id} color={c.basil}>
          {withEmoji(badge)}
        </Headline>
      ))}
      <Btn label="Yay!" kind="primary" onPress={onDone} />
    </PopCard>
  );
}

function TimeUp({ p, voice }: PlaceProps) {
  const line = `That’s all for Zozoriz Azuzor today, ${p.character.name}. Great playing! The town will be here tomorrow.`;
  useSayOnce(voice, line);
  return (
    <Scene>
      <Stage color={c.slate} style={{ gap: 24, paddingVertical: 48 }}>
        <Emoji size={120}>🌙</Emoji>
        <Headline>{line}</Headline>
        <BigRow style={{ justifyContent: 'center' }}>
          <SayAgain voice={voice} text={line} />
          <BigButton emoji="🎮" label="Other games" onPress={() => goBackOr('/games')} />
        </BigRow>
      </Stage>
    </Scene>
  );
}
