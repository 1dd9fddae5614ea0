import { useState } from 'react';
import { restoreCountdown, useCountdowns } from '@/features/calendar/countdowns/calls';
import { CountdownEditor } from '@/features/calendar/countdowns/CountdownEditor';
import { CountdownRow } from '@/features/calendar/countdowns/CountdownRow';
import { DEFAULT_EMOJI, type CountdownSave } from '@/features/calendar/countdowns/records';
import { addDays } from '@/features/calendar/kit/days';
import { todayIn } from '@/features/calendar/kit/todayIn';
import { Card } from '@/foundation/ui/layout';
import { NotLoaded } from '@/foundation/ui/NotLoaded';
import { toast } from '@/foundation/ui/overlay/toast';
import { HeaderBtn, Screen } from '@/foundation/ui/Screen';
import { Err, P } from '@/foundation/ui/text';
import { useTheme } from '@/foundation/ui/theme';
import { useAfterStarters } from '@/kits/starter/calls';
import { StarterRemove } from '@/kits/starter/StarterRemove';

const PROPOSED_DAYS_AHEAD = 7;

export default function Countdowns() {
  useTheme();
  const { data, error, reload } = useAfterStarters(useCountdowns());
  const [editing, setEditing] = useState<CountdownSave>();

  function add() {
    const day = addDays(data?.today ?? todayIn('UTC'), PROPOSED_DAYS_AHEAD);
    setEditing({ name: '', emoji: DEFAULT_EMOJI, day, yearly: false });
  }

  function done(msg: string, undo?: () => Promise<void>) {
    // A slow write must not close an editor that has been opened since.
    setEditing((now) => (now === editing ? undefined : now));
    toast(msg, undo);
    void reload();
  }

  async function bringBack(id: string) {
    await restoreCountdown(id);
    toast('Back again ⏳');
  }

  return (
    <Screen title="⏳ Countdowns" right={<HeaderBtn label="+ Add" primary onPress={add} />}>
      <Err msg={error} />
      <StarterRemove area="countdowns" onChanged={reload} />
      {!data && <NotLoaded quiet error={error} />}
      {data?.list.length === 0 && (
        <Card>
          <P>Nothing to count down to yet. Add a holiday, a trip or a birthday party.</P>
        </Card>
      )}
      {data?.list.map((countdown) => (
        <CountdownRow key={countdown.id} countdown={countdown} onEdit={() => setEditing(countdown)} />
      ))}
      {data && <P muted>The nearest ones show on the home screen in the 60 days before.</P>}
      {editing && (
        <CountdownEditor
          countdown={editing}
          onSaved={() => done('Saved ⏳')}
          onDeleted={(id) => done('Countdown deleted', () => bringBack(id))}
          onClose={() => setEditing(undefined)}
        />
      )}
    </Screen>
  );
}
