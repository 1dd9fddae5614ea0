import { useEffect } from 'react';
import { View } from 'react-native';
import { useFocused } from '@/foundation/ui/hooks/useFocused';
import { useLast } from '@/foundation/ui/hooks/useLast';
import { goBack, goHome } from '@/foundation/ui/navigation';
import { Screen } from '@/foundation/ui/Screen';
import { Err } from '@/foundation/ui/text';
import { c } from '@/foundation/ui/theme';
import { NothingNow } from '../kit/NothingNow';
import { beatSeen } from './beatSeen';
import { useBeatNow } from './calls';
import { BeatRunView } from './race/BeatRunView';

const POLL_MS = 4000;

const Sky = () => <View style={{ flex: 1, backgroundColor: c.sky }} />;

/** Under another screen the race must neither talk nor close the screen on top. */
export function FamilyScreen() {
  return useFocused() ? <CurrentRun /> : <Sky />;
}

function CurrentRun() {
  const { data, error, set } = useBeatNow(POLL_MS);
  // A kid's turn that ends in mid-race starts the load afresh, but not the race.
  const now = useLast(data);
  const run = now?.run;
  const id = run?.id;

  useEffect(() => {
    if (id) beatSeen.opened.add(id);
  }, [id]);

  if (!now && !error) return <Sky />;
  if (!run || (run.state === 'starred' && beatSeen.results.has(run.id))) {
    return (
      <Screen title="Beat the Clock">
        {now ? (
          <NothingNow emoji="⏱️" words="No game right now. A grown-up starts one from their phone." />
        ) : (
          <Err msg={error} />
        )}
      </Screen>
    );
  }

  const leaveBy = (navigate: () => void) => () => {
    beatSeen[run.state === 'starred' ? 'results' : 'closed'].add(run.id);
    navigate();
  };
  return (
    <BeatRunView
      run={run}
      onClose={leaveBy(goBack)}
      onHome={leaveBy(goHome)}
      onRun={(stopped) => set({ run: stopped })}
    />
  );
}
