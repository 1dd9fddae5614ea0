import { StyleSheet } from 'react-native';
import { t } from '@/foundation/language/t';
import { Field } from '@/foundation/ui/Field';
import { Row } from '@/foundation/ui/layout';
import { digitsOf } from '@/foundation/words';
import { useMoneyName } from '@/kits/money/names';

interface Titled {
  title: string;
  emoji: string;
  /** Digits only. */
  amount: string;
}

interface Props {
  label: string;
  placeholder: string;
  value: Titled;
  onChange: (value: Titled) => void;
}

/** What a chore and a reward both have: a title, an emoji and an amount of the main money. */
export function TitleFields({ label, placeholder, value, onChange }: Props) {
  return (
    <Row style={s.row}>
      <Field
        label={label}
        placeholder={placeholder}
        value={value.title}
        onChangeText={(title) => onChange({ ...value, title })}
        boxStyle={s.wide}
      />
      <Field
        label={t('Emoji')}
        maxLength={4}
        value={value.emoji}
        onChangeText={(emoji) => onChange({ ...value, emoji })}
        boxStyle={s.narrow}
      />
      <Field
        label={useMoneyName().name}
        keyboardType="number-pad"
        value={value.amount}
        onChangeText={(text) => onChange({ ...value, amount: digitsOf(text) })}
        boxStyle={s.narrow}
      />
    </Row>
  );
}

const s = StyleSheet.create({
  row: { alignItems: 'flex-end' },
  wide: { flexGrow: 6, flexBasis: 280 },
  narrow: { flexGrow: 1, flexBasis: 110, width: 110 },
});
