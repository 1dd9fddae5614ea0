import { StyleSheet, TextInput, View, type TextInputProps } from 'react-native';

/** No person sees or reaches this field; a robot that fills in everything gives itself away. */
export function TrapField(props: Pick<TextInputProps, 'value' | 'onChangeText'>) {
  return (
    <View aria-hidden style={s.away}>
      <TextInput
        placeholder="Website"
        tabIndex={-1}
        autoComplete="off"
        importantForAutofill="no"
        autoCorrect={false}
        style={s.dot}
        {...props}
      />
    </View>
  );
}

const s = StyleSheet.create({
  away: { position: 'absolute', left: -10_000, opacity: 0 },
  dot: { width: 1, height: 1 },
});
