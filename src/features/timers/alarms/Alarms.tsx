import { useState } from 'react';
import { same } from '@/foundation/ui/edit/cardEdit';
import { useUnsaved } from '@/foundation/ui/edit/useUnsaved';
import { useAction } from '@/foundation/ui/hooks/useAction';
import { LoneBtn } from '@/foundation/ui/LoneBtn';
import { NotLoaded } from '@/foundation/ui/NotLoaded';
import { useScrollTo } from '@/foundation/ui/scroll';
import { Err, P } from '@/foundation/ui/text';
import { AlarmCard } from './AlarmCard';
import { AlarmEditor } from './AlarmEditor';
import { addAlarm, changeAlarm, deleteAlarm, useAlarmList } from './calls';
import { bodyOf, draftOf, NEW_ALARM, switched, type AlarmDraft } from './draft';
import { Night } from './Night';
import type { AlarmSetting } from './records';

/** The family's alarms and night hours. Everybody but a grown-up only reads them. */
export function Alarms({ grownup }: { grownup: boolean }) {
  const { data, error, reload, write } = useAlarmList();
  const [opened, setOpened] = useState<{ start: AlarmSetting; draft: AlarmDraft } | null>(null);
  // The editor goes when a grown-up's turn ends.
  const editing = grownup ? opened : null;
  const editorAction = useAction();
  const { target, go } = useScrollTo();

  function openEditor(start: AlarmSetting) {
    editorAction.setError('');
    setOpened({ start, draft: draftOf(start) });
    go();
  }

  function closeAfter(work: () => Promise<unknown>): Promise<boolean> {
    return editorAction.run(async () => {
      await work();
      setOpened(null);
      await reload();
    });
  }

  async function saveAlarm(): Promise<boolean> {
    if (!editing) return true;
    // Its card may have switched it on or off since the editor opened.
    const { enabled } = data?.alarms.find(({ id }) => id === editing.draft.id) ?? editing.draft;
    const draft = { ...editing.draft, enabled };
    return closeAfter(() => (draft.id ? changeAlarm(draft.id, bodyOf(draft)) : addAlarm(bodyOf(draft))));
  }

  useUnsaved(!!editing && !same(editing.draft, draftOf(editing.start)), saveAlarm);

  if (!data) return <NotLoaded error={error} />;

  return (
    <>
      <Err msg={error} />
      {data.alarms.map((alarm) => (
        <AlarmCard
          key={alarm.id}
          alarm={alarm}
          grownup={grownup}
          onSwitch={() => write(() => changeAlarm(alarm.id, switched(alarm)))}
          onChange={() => openEditor(alarm)}
        />
      ))}
      {data.alarms.length === 0 && (
        <P muted>{`No alarms yet.${grownup ? '' : ' A grown-up can add some.'}`}</P>
      )}
      {grownup && !editing && (
        <LoneBtn label="+ Add an alarm" kind="primary" onPress={() => openEditor(NEW_ALARM)} />
      )}
      {editing && (
        <AlarmEditor
          {...editing}
          cardRef={target}
          busy={editorAction.busy}
          error={editorAction.error}
          onEdit={(change) => setOpened({ ...editing, draft: { ...editing.draft, ...change } })}
          onSave={saveAlarm}
          onCancel={() => setOpened(null)}
          onDelete={() => closeAfter(() => deleteAlarm(editing.start.id))}
        />
      )}
      {grownup && data.night && <Night night={data.night} reload={reload} />}
      <P muted>Alarms ring on the family screens (kitchen frames).</P>
    </>
  );
}
