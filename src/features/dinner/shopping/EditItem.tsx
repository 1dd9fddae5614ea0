import { StyleSheet, View } from 'react-native';
import { DBtn } from '../kit/buttons';
import { asGrown } from '../kit/grown';
import { Field } from '../kit/inputs';
import { Sheet, SheetHead } from '../kit/Sheet';
import { orToast } from '../kit/toast';
import { useFields } from '../kit/useFields';
import { saveLine } from './calls';
import type { ShoppingItem } from './records';
import { itemDraft } from './words';

interface Props {
  item: ShoppingItem;
  onClose: () => void;
  onSaved: () => unknown;
}

export function EditItem({ item, onClose, onSaved }: Props) {
  const { draft, field } = useFields(itemDraft(item));

  async function save() {
    if (!(await orToast(() => saveLine(item, draft)))) return;
    onClose();
    await onSaved();
  }

  const footer = (
    <>
      <DBtn label="Save" kind="primary" grow onPress={asGrown(save)} />
      <DBtn label="Cancel" onPress={onClose} />
    </>
  );
  return (
    <Sheet onClose={onClose} wideMax={620} footer={footer}>
      <SheetHead title="Edit item" onClose={onClose} />
      <Field label="Item" maxLength={200} {...field('name')} />
      <View style={s.pair}>
        <Field label="Amount" inputMode="decimal" maxLength={20} {...field('qty')} />
        <Field label="Unit" placeholder="lb, cans…" maxLength={20} {...field('unit')} />
      </View>
      <Field label="Note" hint="(brand, size…)" maxLength={300} {...field('note')} />
    </Sheet>
  );
}

const s = StyleSheet.create({ pair: { flexDirection: 'row', gap: 10 } });
