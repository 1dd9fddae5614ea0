import { StyleSheet, View } from 'react-native';
import { Evening, Morning } from '@/features/timers/routines/settings/routineCards';
import { Racers, Rewards, WhatToWear } from '@/features/timers/routines/settings/ruleCards';
import { Steps } from '@/features/timers/routines/settings/Steps';
import { useSetup } from '@/features/timers/routines/settings/useSetup';
import { Columns } from '@/foundation/ui/Columns';
import { SavedNote } from '@/foundation/ui/edit/SavedNote';
import { PageNotLoaded } from '@/foundation/ui/NotLoaded';
import { Screen } from '@/foundation/ui/Screen';
import { Settling } from '@/foundation/ui/Settling';
import { Err } from '@/foundation/ui/text';
import { useTheme } from '@/foundation/ui/theme';

export default function RoutineSettingsScreen() {
  useTheme();
  const { cards, error, note, changeSteps } = useSetup();
  const outcome = (
    <View style={s.outcome}>
      <Err msg={cards && error} />
      <SavedNote note={note} />
    </View>
  );

  return (
    <Screen title="Routine settings" top={outcome}>
      {!cards && <PageNotLoaded emoji="⚙️" error={error} />}
      {cards && (
        <>
          <Evening {...cards} />
          <Morning {...cards} />
          <Racers {...cards} />
          <Columns>
            <Rewards {...cards} />
            <WhatToWear {...cards} />
          </Columns>
          <Settling movedBy={cards.steps.map(({ id }) => id)}>
            <Steps {...cards} change={changeSteps} />
          </Settling>
        </>
      )}
    </Screen>
  );
}

const s = StyleSheet.create({
  // Always in sight and always this high: every press saves, and nothing may move under the finger.
  outcome: { minHeight: 32, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 16 },
});
