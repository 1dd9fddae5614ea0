import { useState } from 'react';
import { View } from 'react-native';
import { familyTz } from '@/foundation/clock/familyTime';
import { Btn } from '@/foundation/ui/Btn';
import { Field } from '@/foundation/ui/Field';
import { useAction } from '@/foundation/ui/hooks/useAction';
import { Row } from '@/foundation/ui/layout';
import { Err, P } from '@/foundation/ui/text';
import { c, themed } from '@/foundation/ui/theme';
import { ask } from '@/kits/calendar/ask';
import { Chip } from '@/kits/calendar/Chip';
import { addDays } from '@/kits/calendar/days';
import { longDay, monthShort } from '../kit/dayNames';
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
  const [draft, setDraft] = useState(countdown);
  const { busy, error, run } = useAction();
  const { id, name, emoji, day, yearly } = draft;
  const change = (part: Partial<CountdownSave>) => setDraft((old) => ({ ...old, ...part }));

  async function save() {
    if (await run(() => saveCountdown(draft))) onSaved();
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
        {EMOJI.map((one) => (
          <Chip
            key={one}
            small
            label={one}
            on={one === emoji}
            color={c.mustard}
            onPress={() => change({ emoji: one })}
          />
        ))}
      </Row>
      <DaySteppers day={day} onChange={(moved) => change({ day: moved })} />
      <P bold>
        {longDay(day)}, {day.slice(0, 4)} · {daysText(day, yearly, todayIn(familyTz()))}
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
      <Row>
        {!!id && <Btn label="Delete" kind="danger" disabled={busy} onPress={() => remove(id)} />}
        <Btn label="Cancel" onPress={onClose} style={s.atRight} />
        <Btn label="Save" kind="primary" busy={busy} onPress={save} />
      </Row>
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
        <View key={unit} style={s.stepper}>
          <Chip small label="−" spoken={`A ${unit} earlier`} onPress={() => onChange(step(day, -1))} />
          <P bold style={s.stepped}>
            {label}
          </P>
          <Chip small label="+" spoken={`A ${unit} later`} onPress={() => onChange(step(day, 1))} />
        </View>
      ))}
    </Row>
  );
}

const s = themed(() => ({
  emoji: { gap: 6 },
  steppers: { columnGap: 24 },
  stepper: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  stepped: { minWidth: 52, textAlign: 'center' },
  atRight: { marginLeft: 'auto' },
}));
