import { StyleSheet, View } from 'react-native';
import { useUnsaved } from '@/foundation/ui/edit/useUnsaved';
import { useFields } from '@/foundation/ui/hooks/useFields';
import { Chip, Chips, DBtn } from '../kit/buttons';
import { Field, FieldLabel } from '../kit/inputs';
import { SaveBtn } from '../kit/SaveBtn';
import { Sheet, SheetHead } from '../kit/Sheet';
import { toast } from '../kit/toast';
import { LONGEST_CUISINE, savePlace } from './calls';
import { BLANK_DRAFT, draftOf } from './draft';
import { PRICES, type DinnerPlace } from './records';

interface Props {
  /** Undefined for a new place. */
  place: DinnerPlace | undefined;
  close: () => void;
  onChanged: () => unknown;
}

export function PlaceForm({ place, close, onChanged }: Props) {
  const { start, draft, changed, change, field } = useFields(place ? draftOf(place) : BLANK_DRAFT);
  useUnsaved(changed);

  async function save() {
    await savePlace(start, draft);
    close();
    toast('Saved');
    await onChanged();
  }

  const footer = (
    <>
      <SaveBtn onSave={save} />
      <DBtn label="Cancel" onPress={close} />
    </>
  );
  return (
    <Sheet onClose={close} wideMax={720} footer={footer}>
      <SheetHead title={place ? 'Edit place' : 'Add a place'} onClose={close} />
      <Field label="Name" maxLength={200} autoFocus={!place} {...field('name')} />
      <Field
        label="Food type"
        placeholder="Mexican, pizza…"
        maxLength={LONGEST_CUISINE}
        {...field('cuisine')}
      />
      <FieldLabel label="Price" />
      <Chips>
        {PRICES.map((price) => (
          <Chip
            key={price}
            label={price || 'None'}
            on={price === draft.price}
            onPress={() => change({ price })}
          />
        ))}
      </Chips>
      <Field label="Address" maxLength={300} {...field('address')} />
      <View style={s.pair}>
        <Field label="Phone" inputMode="tel" maxLength={40} {...field('phone')} />
        <Field label="Website" inputMode="url" autoCapitalize="none" {...field('url')} />
      </View>
      <Field label="Tags" hint="(comma separated)" {...field('tags')} />
      <Field label="Notes" multiline rows={3} maxLength={3000} {...field('notes')} />
    </Sheet>
  );
}

const s = StyleSheet.create({ pair: { flexDirection: 'row', gap: 10 } });
