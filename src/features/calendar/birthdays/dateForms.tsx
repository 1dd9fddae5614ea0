import { Btn } from '@/foundation/ui/Btn';
import { useUnsaved } from '@/foundation/ui/edit/useUnsaved';
import { Field } from '@/foundation/ui/Field';
import { useAction } from '@/foundation/ui/hooks/useAction';
import { useFields } from '@/foundation/ui/hooks/useFields';
import { Card, Row } from '@/foundation/ui/layout';
import { Err, H, P } from '@/foundation/ui/text';
import { Chooser } from '@/kits/games/views/Chooser';
import { DigitsField } from '../kit/DigitsField';
import { removeBirthday, saveBirthday, saveMemberBirthday } from './calls';
import type { BirthDate, BirthdayEntry, FamilyMember } from './records';
import { MONTHS } from './words';

const MONTH_OPTIONS = MONTHS.map((label, i) => ({ label, value: i + 1 }));
const YEAR_DIGITS = 4;

interface DateDraft {
  month: number;
  day: string;
  year: string;
}

function draftOf({ month = 1, day, year }: Partial<BirthDate>): DateDraft {
  return { month, day: String(day ?? ''), year: String(year ?? '') };
}

function dateOf({ month, day, year }: DateDraft): BirthDate {
  return { month, day: Number(day), year: year ? Number(year) : null };
}

/** For somebody who isn't in the family. An entry without an `id` is added. */
export function Edit({ entry, onClose }: { entry: Partial<BirthdayEntry>; onClose: () => void }) {
  const { id } = entry;
  const { draft, start, changed, change, field } = useFields({ name: entry.name ?? '', ...draftOf(entry) });
  const { busy, error, run } = useAction();
  const personOf = ({ name, ...date }: typeof draft) => ({ id, name, ...dateOf(date) });
  const complete = !!draft.name.trim() && !!draft.day;
  const save = () => run(() => saveBirthday(personOf(start), personOf(draft)).then(onClose));
  // Half a birthday can't be saved, but outlives its writer's turn as well.
  useUnsaved(changed);
  useUnsaved(changed && complete, save);
  const title = id ? `Change a birthday: ${entry.name}` : 'Add a birthday';

  return (
    <Card hot={!!id} role="form" aria-label={title}>
      <H>{title}</H>
      <P muted>For someone who isn’t in Hobri: an aunt, a cousin, a friend.</P>
      <Field label="Name" placeholder="Great-aunt Edith" maxLength={40} {...field('name')} />
      <DateFields
        yearLabel="Year born (if you want the age to show)"
        yearHint="1950"
        date={draft}
        onChange={change}
      />
      <Err msg={error} />
      <Row>
        <Btn label="Save" kind="primary" disabled={busy || !complete} onPress={save} />
        {!!id && (
          <Btn
            label="Remove"
            kind="danger"
            disabled={busy}
            onPress={() => run(() => removeBirthday(id).then(onClose))}
          />
        )}
        <Btn label="Cancel" onPress={onClose} />
      </Row>
    </Card>
  );
}

export function MemberEdit({
  member,
  onClose,
}: {
  member: FamilyMember & Partial<BirthDate>;
  onClose: () => void;
}) {
  const { draft: date, changed, change } = useFields(draftOf(member));
  const { busy, error, run } = useAction();
  const complete = !!date.day && date.year.length === YEAR_DIGITS;
  const save = () => run(() => saveMemberBirthday(member.id, dateOf(date)).then(onClose));
  useUnsaved(changed);
  useUnsaved(changed && complete, save);
  const title = `🎂 ${member.name}’s birthday`;

  return (
    <Card hot role="form" aria-label={title}>
      <H>{title}</H>
      <DateFields yearLabel="Year born (needed)" yearHint="2020" date={date} onChange={change} />
      <Err msg={error} />
      <Row>
        <Btn label="Save" kind="primary" disabled={busy || !complete} onPress={save} />
        <Btn label="Cancel" onPress={onClose} />
      </Row>
    </Card>
  );
}

interface DateFieldsProps {
  date: DateDraft;
  yearLabel: string;
  yearHint: string;
  onChange: (fields: Partial<DateDraft>) => void;
}

function DateFields({ date, yearLabel, yearHint, onChange }: DateFieldsProps) {
  return (
    <>
      <Chooser
        label="Month:"
        options={MONTH_OPTIONS}
        value={date.month}
        onPick={(month) => onChange({ month })}
      />
      <Row>
        <DigitsField
          label="Day"
          placeholder="2"
          maxLength={2}
          value={date.day}
          onChange={(day) => onChange({ day })}
        />
        <DigitsField
          label={yearLabel}
          placeholder={yearHint}
          maxLength={YEAR_DIGITS}
          value={date.year}
          onChange={(year) => onChange({ year })}
        />
      </Row>
    </>
  );
}
