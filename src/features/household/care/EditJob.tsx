import { StyleSheet, View } from 'react-native';
import { ChipRow } from '@/foundation/ui/ChipRow';
import { useUnsaved } from '@/foundation/ui/edit/useUnsaved';
import { Field } from '@/foundation/ui/Field';
import { useFields } from '@/foundation/ui/hooks/useFields';
import { ask } from '@/foundation/ui/overlay/ask';
import { PillChoices } from '@/foundation/ui/PillChoices';
import { SheetButtons } from '@/foundation/ui/SheetButtons';
import { Err } from '@/foundation/ui/text';
import { Sheet } from '../kit/Sheet';
import { useSheetWrite, type SheetEnds } from '../kit/writes';
import { deleteJob, saveJob } from './calls';
import { bodyOf, cutEmoji, formOf, yearOk, type Edited } from './form';
import { JOB_AREAS, JOB_LINKS, type HousePage, type JobArea } from './records';
import { Schedule } from './Schedule';

interface Props extends SheetEnds, Pick<HousePage, 'jobs' | 'today' | 'people'> {
  job: Edited;
  /** The area that a new job starts in. */
  defArea: JobArea | '';
}

export function EditJob({ job, jobs, today, people, defArea, onClose, onSaved }: Props) {
  const { draft: form, start, changed, change } = useFields(() => formOf(job, today, defArea));
  const { error, setError, send } = useSheetWrite(onSaved);
  const { id } = job;

  async function save() {
    const body = bodyOf(job, form);
    if (yearOk(body)) return send(() => saveJob(bodyOf(job, start), body), 'Saved 🏠');
    setError('Type the year on the back, like 2019.');
    return false;
  }

  async function remove(jobId: string) {
    if (await ask(`Delete “${job.title}”? You can restore it later.`, { danger: 'Yes' }))
      await send(() => deleteJob(jobId), 'Deleted (restore it at the bottom)');
  }

  // One without a title can't be saved, but outlives its writer's turn as well.
  useUnsaved(changed);
  useUnsaved(!!form.title.trim() && changed, save);

  return (
    <Sheet title={id ? 'Change job' : 'New job'} onClose={onClose}>
      <View style={s.naming}>
        <Field
          label="What needs doing?"
          maxLength={80}
          value={form.title}
          onChangeText={(title) => change({ title })}
          boxStyle={s.title}
        />
        <Field
          label="Emoji"
          value={form.emoji}
          onChangeText={(text) => change({ emoji: cutEmoji(text) })}
          style={s.centred}
          boxStyle={s.emoji}
        />
      </View>
      <ChipRow>
        <PillChoices options={JOB_AREAS} value={form.area} onChange={(area) => change({ area })} />
      </ChipRow>
      <Schedule job={job} jobs={jobs} today={today} form={form} change={change} />
      <ChipRow label="Who">
        <PillChoices<string | null>
          options={[[null, 'Anyone'], ...people.map((person) => [person.id, person.name] as const)]}
          value={form.personId}
          onChange={(personId) => change({ personId })}
        />
      </ChipRow>
      <ChipRow label="Opens">
        <PillChoices<string>
          options={JOB_LINKS.map(({ key, label }) => [key, label])}
          value={form.link}
          onChange={(link) => change({ link })}
        />
      </ChipRow>
      <Field
        label="Notes"
        multiline
        maxLength={300}
        placeholder={job.hint || 'Filter size, where the part is…'}
        value={form.notes}
        onChangeText={(notes) => change({ notes })}
      />
      <Err msg={error} />
      <SheetButtons
        removeLabel="Delete"
        onRemove={id ? () => remove(id) : undefined}
        onCancel={onClose}
        onSave={save}
      />
    </Sheet>
  );
}

const s = StyleSheet.create({
  naming: { flexDirection: 'row', gap: 10 },
  title: { flex: 1 },
  emoji: { width: 72 },
  centred: { textAlign: 'center' },
});
