import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { familyToday } from '@/foundation/clock/familyTime';
import { useUnsaved } from '@/foundation/ui/edit/useUnsaved';
import { useFields } from '@/foundation/ui/hooks/useFields';
import { Muted } from '../kit/blocks';
import { Chip, Chips, DBtn } from '../kit/buttons';
import { addDays } from '../kit/days';
import { Field, FieldLabel } from '../kit/inputs';
import { SaveBtn } from '../kit/SaveBtn';
import { Sheet, SheetHead } from '../kit/Sheet';
import { DeleteBtn } from '../kit/SureBtn';
import { orToast, toast } from '../kit/toast';
import { deleteItem, restoreItem, saveItem } from './calls';
import { draftFault, LONGEST_NAME } from './draft';
import { PANTRY_LOCATIONS, type PantryDraft } from './records';

const KEEPS_FOR = [
  ['3 days', 3],
  ['1 week', 7],
  ['1 month', 30],
  ['1 year', 365],
] as const;

interface Props {
  first: PantryDraft;
  onClose: () => void;
  reload: () => Promise<void>;
}

export function PantryForm({ first, onClose, reload }: Props) {
  const { draft, changed, change, field } = useFields(first);
  useUnsaved(changed);
  const { id, barcode, name } = first;
  const today = familyToday();
  const dayChips = [
    ...KEEPS_FOR.map(([label, days]) => ({ label, day: addDays(today, days) })),
    { label: 'None', day: '' },
  ];

  useEffect(() => {
    if (barcode && !name) toast('We don’t know that one. Type its name.');
  }, [barcode, name]);

  async function save() {
    const fault = draftFault(draft, today);
    if (fault) return toast(fault);
    await saveItem(first, draft);
    onClose();
    toast('Saved');
    await reload();
  }

  async function remove(itemId: string) {
    await deleteItem(itemId);
    onClose();
    toast(`Removed ${draft.name}`, () => restoreItem(itemId));
    await reload();
  }

  const footer = (
    <>
      <SaveBtn onSave={save} />
      {id ? (
        <DeleteBtn onDelete={() => orToast(() => remove(id))} />
      ) : (
        <DBtn label="Cancel" onPress={onClose} />
      )}
    </>
  );
  return (
    <Sheet onClose={onClose} wideMax={720} footer={footer}>
      <SheetHead title={id ? 'Edit item' : 'Add to pantry'} onClose={onClose} />
      {barcode && <Muted small>Barcode {barcode}: scanning it again adds one more.</Muted>}
      <Field
        label="What is it?"
        placeholder="e.g. Sunny Acre diced tomatoes"
        maxLength={LONGEST_NAME}
        autoFocus={!name}
        {...field('name')}
      />
      <Field
        label="Recipes call it"
        hint="(so we can match recipes — keep it short)"
        placeholder="e.g. diced tomatoes"
        maxLength={LONGEST_NAME}
        {...field('ingredient')}
      />
      <View style={s.amount}>
        <Field label={id ? 'How many' : 'Add'} inputMode="decimal" maxLength={20} {...field('qty')} />
        <Field label="Unit" placeholder="cans, lb…" maxLength={20} {...field('unit')} />
      </View>
      <FieldLabel label="Where" />
      <Chips>
        {PANTRY_LOCATIONS.map((location) => (
          <Chip
            key={location}
            label={location}
            on={location === draft.location}
            onPress={() => change({ location })}
          />
        ))}
      </Chips>
      <Field
        label="Use by"
        hint="(optional: we warn you before it goes bad)"
        placeholder={`YYYY-MM-DD, e.g. ${today}`}
        maxLength={10}
        {...field('expires')}
      />
      <Chips>
        {dayChips.map(({ label, day }) => (
          <Chip
            key={label}
            label={label}
            on={day === draft.expires}
            onPress={() => change({ expires: day })}
          />
        ))}
      </Chips>
    </Sheet>
  );
}

const s = StyleSheet.create({ amount: { maxWidth: 300, flexDirection: 'row', gap: 10 } });
