import { useState } from 'react';
import { useBoard } from '@/features/bank/chores/calls';
import { Edit } from '@/features/bank/chores/Edit';
import { Rewards } from '@/features/bank/chores/Rewards';
import { TickCards } from '@/features/bank/chores/TickCards';
import { Today } from '@/features/bank/chores/Today';
import { useTicks } from '@/features/bank/chores/useTicks';
import { t } from '@/foundation/language/t';
import { useMe } from '@/foundation/session/useMe';
import { Choice } from '@/foundation/ui/Choice';
import { useParams } from '@/foundation/ui/hooks/useParams';
import { PageNotLoaded } from '@/foundation/ui/NotLoaded';
import { Outcome } from '@/foundation/ui/Outcome';
import { Screen } from '@/foundation/ui/Screen';
import { Settling } from '@/foundation/ui/Settling';
import { useTheme } from '@/foundation/ui/theme';

const TABS = [
  ['board', 'Today'],
  ['rewards', 'Rewards'],
  ['edit', 'Edit'],
] as const;

type Tab = (typeof TABS)[number][0];

export default function Chores() {
  useTheme();
  const { role } = useMe();
  const [wanted, setTab] = useState<Tab>(useParams<'tab'>().tab === 'edit' ? 'edit' : 'board');
  const loaded = useBoard();
  const { error, note, setError, reload, write } = loaded;
  const ticks = useTicks(loaded);
  const { board } = ticks;

  if (!board) {
    return (
      <Screen wide title={t('Chores')}>
        <PageNotLoaded error={error} />
      </Screen>
    );
  }

  function reloadAfresh() {
    setError('');
    return reload();
  }

  const mayOpen = (key: Tab) => key !== 'edit' || role === 'grownup';
  const tabs = TABS.filter(([key]) => mayOpen(key)).map(([key, label]) => [key, t(label)] as const);
  const tab = mayOpen(wanted) ? wanted : 'board';
  return (
    <Screen wide title={t('Chores')}>
      <Choice options={tabs} value={tab} onChange={setTab} />
      <Outcome error={error} />
      <TickCards board={board} ticks={ticks} ticking={tab === 'board' && role !== 'device'} />
      {tab === 'board' && (
        <Settling movedBy={[error, ticks.race?.id, ticks.card?.opening]}>
          <Today board={board} onTap={ticks.tap} />
        </Settling>
      )}
      {tab === 'rewards' && (
        <Settling movedBy={[error, note]}>
          <Outcome note={note} />
          <Rewards board={board} run={write} reload={reloadAfresh} />
        </Settling>
      )}
      {tab === 'edit' && <Edit board={board} run={write} reload={reloadAfresh} />}
    </Screen>
  );
}
