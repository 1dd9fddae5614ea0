import { ChipRow } from '@/foundation/ui/ChipRow';
import { Chip } from '@/kits/calendar/Chip';

interface ChoiceProps<Value> {
  heading?: string;
  options: readonly (readonly [value: Value, label: string])[];
  value: Value | undefined;
  color?: string;
  onChange: (value: Value) => unknown;
}

/** Small chips of which the one for `value` is lit. */
export function ChipChoice<Value>({ heading, options, value, color, onChange }: ChoiceProps<Value>) {
  return (
    <ChipRow label={heading}>
      {options.map(([option, label]) => (
        <Chip
          key={String(option)}
          small
          label={label}
          color={color}
          on={option === value}
          onPress={() => onChange(option)}
        />
      ))}
    </ChipRow>
  );
}
