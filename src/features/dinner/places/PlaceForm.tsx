import { StyleSheet, View } from 'react-native';
import { useUnsaved } from '@/foundation/ui/edit/useUnsaved';
import { useFields } from '@/foundation/ui/hooks/useFields';
import { Chip, Chips, DBtn } from '../kit/buttons';
import { Field, FieldLabel } from '../kit/inputs';
import { SaveBtn } from '../kit/SaveBtn';
import { Sheet, SheetHead } from '../kit/Sheet';
import { toast } from '../kit/toast';
import { LONGEST_CUISINE, savePlace } from './calls';
import { PRICES, type DinnerPlace, type PlaceDraft } from './records';

const BLANK: PlaceDraft = {
  name: '',
  cuisine: '',
  price: '',
  address: '',
  phone: '',
  url: '',
  tags: '',
  notes: '',
};

function draftOf({ id, name, cuisine, price, address, phone, url, tags, notes }: DinnerPlace): PlaceDraft {
  return { id, name, cuisine, price, address, phone, url, tags: tags.join(', '), notes };
}

interface Props {
  /** Undefined for a new place. */
  place: DinnerPlace | undefined;
  close: () => void;
  onChanged: () => unknown;
}

export function PlaceForm({ place, close, onChanged }: Props) {
  const { draft, changed, change, field } = useFields(place ? draftOf(place) : BLANK);
  useUnsaved(changed);

  async function save() {
    await savePlace(draft);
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
