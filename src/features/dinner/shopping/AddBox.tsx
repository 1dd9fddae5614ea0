import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { usePress } from '@/foundation/ui/hooks/usePress';
import { DBtn } from '../kit/buttons';
import { Field } from '../kit/inputs';
import { orToast } from '../kit/toast';
import { addLine } from './calls';

export function AddBox({ reload }: { reload: () => Promise<void> }) {
  const [text, setText] = useState('');

  // The button and the return key share one guard against a double press.
  const { press: add } = usePress(async () => {
    if (text.trim() && !(await orToast(() => addLine(text)))) return;
    // What was typed during a slow answer is the next item.
    setText((typed) => (typed.startsWith(text) ? typed.slice(text.length) : typed));
    void reload();
  }, {});

  return (
    <View style={s.row}>
      <Field
        placeholder="Add an item — e.g. 2 lb chicken thighs"
        maxLength={300}
        returnKeyType="done"
        submitBehavior="submit"
        blurOnSubmit={false}
        value={text}
        onChangeText={setText}
        onSubmitEditing={add}
      />
      <DBtn label="Add" kind="primary" onPress={add} />
    </View>
  );
}

const s = StyleSheet.create({ row: { flexDirection: 'row', gap: 8 } });
