import { Pill as BasePill, type PillProps } from '@/foundation/ui/Pill';

interface Props extends Pick<PillProps, 'label' | 'spoken' | 'on' | 'onPress' | 'color'> {
  small?: boolean;
}

export function Pill({ small, ...pill }: Props) {
  return <BasePill minHeight={small ? 34 : 40} fontSize={small ? 14 : 15} pressedOpacity={0.75} {...pill} />;
}

interface ChoicesProps<Value> extends Pick<Props, 'color'> {
  options: readonly (readonly [value: Value, label: string])[];
  /** None lights no pill. */
  value: Value | undefined;
  onChange: (value: Value) => unknown;
}

/** A pill for each option, lit where it is the value. */
export function PillChoices<Value>({ options, value, onChange, color }: ChoicesProps<Value>) {
  return options.map(([option, label], i) => (
    <Pill key={i} label={label} color={color} on={option === value} onPress={() => onChange(option)} />
  ));
}
