import { familyTz } from '@/foundation/clock/familyTime';
import { Chip } from '@/foundation/ui/Chip';
import { useUnsaved } from '@/foundation/ui/edit/useUnsaved';
import { EmojiChips } from '@/foundation/ui/EmojiChips';
import { Field } from '@/foundation/ui/Field';
import { useAction } from '@/foundation/ui/hooks/useAction';
import { useFields } from '@/foundation/ui/hooks/useFields';
import { Row } from '@/foundation/ui/layout';
import { ask } from '@/foundation/ui/overlay/ask';
import { SheetButtons } from '@/foundation/ui/SheetButtons';
import { PlusMinus } from '@/foundation/ui/Stepper';
import { Err, P } from '@/foundation/ui/text';
import { c, themed } from '@/foundation/ui/theme';
import { unbroken } from '@/foundation/words';
import { longDay, monthShort } from '../kit/dayNames';
import { addDays } from '../kit/days';
import { Sheet } from '../kit/Sheet';
import { todayIn } from '../kit/todayIn';
import { deleteCountdown, saveCountdown } from './calls';
import { EMOJI, type CountdownSave } from './records';
import { stepMonth, stepYear } from './steps';
import { daysText } from './words';

interface Props {
  countdown: CountdownSave;
  onSaved: () => void;
  onDeleted: (id: string) => void;
  onClose: () => void;
}

export function CountdownEditor({ countdown, onSaved, onDeleted, onClose }: Props) {
  const { draft, changed, change } = useFields(countdown);
  useUnsaved(changed);
  const { busy, error, run } = useAction();
  const { id, name, emoji, day, yearly } = draft;

  async function save() {
    if (await run(() => saveCountdown(countdown, draft))) onSaved();
  }

  async function remove(savedId: string) {
    if (!(await ask(`Delete “${countdown.name}”?`))) return;
    if (await run(() => deleteCountdown(savedId))) onDeleted(savedId);
  }

  return (
    <Sheet open form title={id ? 'Change countdown' : 'New countdown'} onClose={onClose}>
      <Field
        label="What is it?"
        placeholder="Christmas, Disney trip…"
        maxLength={40}
        autoFocus={!id}
        value={name}
        onChangeText={(text) => change({ name: text })}
      />
      <Row style={s.emoji}>
        <EmojiChips emoji={EMOJI} value={emoji ?? ''} onChange={(one) => change({ emoji: one })} />
      </Row>
      <DaySteppers day={day} onChange={(moved) => change({ day: moved })} />
      <P bold>
        {longDay(day)}, {day.slice(0, 4)} · {unbroken(daysText(day, yearly, todayIn(familyTz())))}
      </P>
      <Row>
        <Chip
          label={`${yearly ? '✓ ' : ''}Every year (birthday, holiday)`}
          on={yearly}
          color={c.plum}
          onPress={() => change({ yearly: !yearly })}
        />
      </Row>
      <Err msg={error} />
      <SheetButtons
        busy={busy}
        removeLabel="Delete"
        onRemove={id ? () => remove(id) : undefined}
        onCancel={onClose}
        onSave={save}
      />
    </Sheet>
  );
}

function DaySteppers({ day, onChange }: { day: string; onChange: (day: string) => void }) {
  const steppers = [
    { unit: 'month', label: monthShort(day), step: stepMonth },
    { unit: 'day', label: Number(day.slice(8)), step: addDays },
    { unit: 'year', label: day.slice(0, 4), step: stepYear },
  ];
  return (
    <Row style={s.steppers}>
      {steppers.map(({ unit, label, step }) => (
        <PlusMinus
          key={unit}
          show={label}
          spoken={[`A ${unit} earlier`, `A ${unit} later`]}
          size={36}
          textWidth={56}
          fontSize={16}
          onStep={(by) => onChange(step(day, by))}
        />
      ))}
    </Row>
  );
}

const s = themed(() => ({
  emoji: { gap: 6 },
  steppers: { columnGap: 24 },
}));
