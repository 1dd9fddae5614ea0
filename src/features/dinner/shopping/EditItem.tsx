import { StyleSheet, View } from 'react-native';
import { useUnsaved } from '@/foundation/ui/edit/useUnsaved';
import { useFields } from '@/foundation/ui/hooks/useFields';
import { DBtn } from '../kit/buttons';
import { Field } from '../kit/inputs';
import { SaveBtn } from '../kit/SaveBtn';
import { Sheet, SheetHead } from '../kit/Sheet';
import { saveLine } from './calls';
import type { ShoppingItem } from './records';
import { itemDraft } from './words';

interface Props {
  item: ShoppingItem;
  onClose: () => void;
  onSaved: () => unknown;
}

export function EditItem({ item, onClose, onSaved }: Props) {
  const { draft, changed, field } = useFields(itemDraft(item));
  useUnsaved(changed);

  async function save() {
    await saveLine(item, draft);
    onClose();
    await onSaved();
  }

  const footer = (
    <>
      <SaveBtn onSave={save} />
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
