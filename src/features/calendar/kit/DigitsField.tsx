import { Field } from '@/foundation/ui/Field';
import { themed } from '@/foundation/ui/theme';
import { digitsOf } from '@/foundation/words';

interface Props {
  label: string;
  value: string;
  placeholder: string;
  maxLength?: number;
  onChange: (digits: string) => void;
}

/** A field that drops everything but digits. Several share a `Row`. */
export function DigitsField({ onChange, ...field }: Props) {
  return (
    <Field
      {...field}
      keyboardType="number-pad"
      boxStyle={s.box}
      onChangeText={(text) => onChange(digitsOf(text))}
    />
  );
}

const s = themed(() => ({ box: { flexGrow: 1, flexBasis: 130, alignSelf: 'flex-end' } }));
