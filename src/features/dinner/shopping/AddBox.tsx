import { StyleSheet, View } from 'react-native';
import { useEntry } from '@/foundation/ui/hooks/useEntry';
import { DBtn } from '../kit/buttons';
import { Field } from '../kit/inputs';
import { orToast } from '../kit/toast';
import { addLine } from './calls';

export function AddBox({ onAdded }: { onAdded: () => Promise<void> }) {
  const { box, typed, setTyped, send } = useEntry(async (text) => {
    const added = await orToast(() => addLine(text));
    if (added) void onAdded();
    return added;
  });

  return (
    <View style={s.row}>
      <Field
        ref={box}
        placeholder="Add an item — e.g. 2 lb chicken thighs"
        maxLength={300}
        returnKeyType="done"
        submitBehavior="submit"
        blurOnSubmit={false}
        value={typed}
        onChangeText={setTyped}
        onSubmitEditing={send}
      />
      <DBtn rapid label="Add" kind="primary" onPress={send} />
    </View>
  );
}

const s = StyleSheet.create({ row: { flexDirection: 'row', gap: 8 } });
