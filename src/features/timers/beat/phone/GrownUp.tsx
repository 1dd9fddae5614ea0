import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Choice } from '@/foundation/ui/Choice';
import { useStable } from '@/foundation/ui/hooks/useStable';
import { NotLoaded } from '@/foundation/ui/NotLoaded';
import { Outcome } from '@/foundation/ui/Outcome';
import { Screen } from '@/foundation/ui/Screen';
import { Settling } from '@/foundation/ui/Settling';
import { useFamilyScreens } from '../../send/calls';
import { useBeatGames, useBeatNow } from '../calls';
import type { BeatGame } from '../records';
import { isOpen } from '../words';
import type { Act } from './act';
import { Games, useGameForm, type Lineup } from './Games';
import { History } from './History';
import { Now } from './Now';

const POLL_MS = 3000;
const TABS = [
  ['now', 'Now'],
  ['games', 'Games'],
  ['past', 'Past games'],
] as const;

type Tab = (typeof TABS)[number][0];

export function GrownUp() {
  const [tab, setTab] = useState<Tab>('games');
  const games = useBeatGames();
  const [following, setFollowing] = useState(false);
  const now = useBeatNow(following ? POLL_MS : undefined);
  // Kept for the next race, since the start of one opens another tab.
  const [lineup, setLineup] = useState<Lineup>();
  const { screens, answered: screensKnown } = useFamilyScreens();
  const { note, setNote, write } = games;
  const run = now.data?.run;
  const answered = !!now.data;
  // The choice of a screen stands above the games, and would push them down.
  const list = screensKnown ? games.data : undefined;
  const error = games.error || now.error;
  if (following !== isOpen(run)) setFollowing(isOpen(run));

  const openOnRun = useStable(() => tab === 'games' && isOpen(run) && setTab('now'));
  useEffect(() => {
    if (answered) openOnRun();
  }, [answered, openOnRun]);

  const act: Act = (work, done) => write(() => work().then(now.reload), done && `✓ ${done}`);
  const form = useGameForm(async (work, done) => {
    const saved = await act(work, done);
    if (!saved) setTab('games');
    return saved;
  });

  async function showStarted({ title }: BeatGame) {
    games.setError('');
    setNote(`✓ ${title} sent 🚨 (starts within a few seconds)`);
    await Promise.all([games.reload(), now.reload()]);
    setTab('now');
  }

  return (
    <Screen title="Beat the Clock">
      <Choice<Tab> options={TABS} value={tab} onChange={setTab} />
      <Outcome error={error} note={note} />
      <Settling movedBy={[run?.state, error, note]}>
        {/* Hidden, it keeps the amounts that were chosen but not given yet. */}
        <View style={tab !== 'now' && s.hidden}>
          <Now run={run} act={act} />
        </View>
        {tab === 'games' && list && (
          <Games
            {...list}
            screens={screens}
            chosen={lineup}
            onChoose={setLineup}
            form={form}
            act={act}
            onStarted={showStarted}
          />
        )}
        {tab === 'games' && !list && <NotLoaded quiet error={error} />}
        {tab === 'past' && <History canGive />}
      </Settling>
    </Screen>
  );
}

const s = StyleSheet.create({ hidden: { display: 'none' } });
