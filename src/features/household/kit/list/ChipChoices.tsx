import { Chip } from './Chip';

interface ChoicesProps<Value> {
  options: readonly (readonly [value: Value, label: string])[];
  value: Value;
  onChange: (value: Value) => unknown;
  color?: string;
  /** Shown on one more chip when the value is none of the options. */
  otherLabel?: string;
}

/** A chip for each option, lit where it is the value. */
export function ChipChoices<Value>({ options, value, onChange, color, otherLabel }: ChoicesProps<Value>) {
  return (
    <>
      {options.map(([option, label], i) => (
        <Chip key={i} label={label} color={color} on={option === value} onPress={() => onChange(option)} />
      ))}
      {!!otherLabel && !options.some(([option]) => option === value) && <Chip label={otherLabel} on />}
    </>
  );
}
