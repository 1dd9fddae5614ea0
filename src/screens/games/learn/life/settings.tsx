import { SmallPrint } from '@/features/games/life/kit/text';
import { ControlsCard } from '@/features/games/life/settings/ControlsCard';
import { useControls } from '@/features/games/life/settings/useControls';
import { PageNotLoaded } from '@/foundation/ui/NotLoaded';
import { Outcome } from '@/foundation/ui/Outcome';
import { Screen } from '@/foundation/ui/Screen';
import { P } from '@/foundation/ui/text';
import { useTheme } from '@/foundation/ui/theme';
import { payName, useMoneyName } from '@/kits/money/names';

const TITLE = '🏘️ Zozoriz Azuzor settings';

/** The server decides who may see and change these. */
export default function LifeSettings() {
  useTheme();
  useMoneyName();
  const { controls, error, save } = useControls();
  if (!controls) {
    return (
      <Screen title={TITLE}>
        <PageNotLoaded error={error} emoji="🏘️" />
      </Screen>
    );
  }
  return (
    <Screen title={TITLE} top={<Outcome error={error} pinned />}>
      <P muted>
        Changes save at once. Game coins are pretend; the real bank only gets {payName('learn')} when you turn
        it on for a child.
      </P>
      {controls.people.map((person) => (
        <ControlsCard
          key={person.id}
          person={person}
          controls={controls}
          onChange={(change) => save(person.id, change)}
        />
      ))}
      <SmallPrint>
        The family game uses each player’s age level and surprise topics from here. It never pays the real
        bank and doesn’t count toward minutes a day (it’s played together).
      </SmallPrint>
    </Screen>
  );
}
