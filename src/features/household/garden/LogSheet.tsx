import { ChipRow } from '@/foundation/ui/ChipRow';
import { useUnsaved } from '@/foundation/ui/edit/useUnsaved';
import { Field } from '@/foundation/ui/Field';
import { useFields } from '@/foundation/ui/hooks/useFields';
import { personColor } from '@/foundation/ui/personColor';
import { Pill } from '@/foundation/ui/Pill';
import { PillChoices } from '@/foundation/ui/PillChoices';
import { SheetButtons } from '@/foundation/ui/SheetButtons';
import { Err } from '@/foundation/ui/text';
import { c } from '@/foundation/ui/theme';
import { Sheet } from '../kit/Sheet';
import { Small } from '../kit/text';
import { useSheetWrite, type SheetEnds } from '../kit/writes';
import { addLogLine } from './calls';
import {
  GARDEN_LOG_KINDS,
  HARVEST_AMOUNTS,
  LOGGED_KINDS,
  type GardenPage,
  type GardenPlant,
  type LogBody,
  type LogKind,
} from './records';
import { named } from './words';

interface Props extends SheetEnds {
  page: GardenPage;
  /** The kind that it opens on. */
  what: LogKind;
  kid: boolean;
}

const KIND_CHOICES = LOGGED_KINDS.map((kind) => [kind, GARDEN_LOG_KINDS[kind]] as const);
const AMOUNT_CHOICES = HARVEST_AMOUNTS.map((amount) => [amount, amount] as const);

const plantLabel = (plant: GardenPlant) =>
  plant.variety ? `${named(plant)} (${plant.variety})` : named(plant);

export function LogSheet({ page, what, kid, onClose, onSaved }: Props) {
  const {
    draft: form,
    changed,
    change,
  } = useFields<LogBody>({ kind: what, plantId: null, amount: '', note: '' });
  useUnsaved(changed);
  const { error, send } = useSheetWrite(onSaved);
  const harvest = form.kind === 'harvest';
  const growing = page.plants.filter(({ status }) => status === 'growing');

  function save() {
    // An amount picked under harvest is out of sight under the other kinds, and must not go with them.
    const line = { ...form, amount: harvest ? form.amount : '', personId: kid ? undefined : form.personId };
    return send(() => addLogLine(line), harvest ? '🧺 Logged!' : `${GARDEN_LOG_KINDS[form.kind]} logged`);
  }

  return (
    <Sheet title={harvest ? '🧺 What did you pick?' : 'What did you do?'} onClose={onClose}>
      <ChipRow>
        <PillChoices options={KIND_CHOICES} value={form.kind} onChange={(kind) => change({ kind })} />
      </ChipRow>
      {growing.length ? (
        <ChipRow label="Which plant">
          <PillChoices<string | null>
            options={[
              [null, 'Whole garden'],
              ...growing.map((plant) => [plant.id, plantLabel(plant)] as const),
            ]}
            value={form.plantId}
            onChange={(plantId) => change({ plantId })}
            color={c.basil}
          />
        </ChipRow>
      ) : (
        <Small>Add plants in My garden first, or just write it below.</Small>
      )}
      {harvest && (
        <ChipRow label="How much">
          <PillChoices<string>
            options={AMOUNT_CHOICES}
            value={form.amount}
            onChange={(amount) => change({ amount })}
          />
        </ChipRow>
      )}
      {!kid && (
        <ChipRow label="Who">
          {page.people.map((person) => (
            <Pill
              key={person.id}
              label={person.name}
              color={personColor(person)}
              on={person.id === form.personId}
              onPress={() => change({ personId: person.id })}
            />
          ))}
        </ChipRow>
      )}
      <Field
        label={form.kind === 'note' ? 'Note' : 'Note (optional)'}
        maxLength={300}
        value={form.note}
        onChangeText={(note) => change({ note })}
      />
      <Err msg={error} />
      <SheetButtons onCancel={onClose} onSave={save} />
    </Sheet>
  );
}
