import { Text, View } from 'react-native';
import { clamp } from '../clamp';
import { Pill } from './Pill';
import { c, themed } from './theme';

export interface StepperProps {
  value: number;
  onChange: (value: number) => unknown;
  min: number;
  max: number;
  step?: number;
  /** Shown in place of the number. */
  show?: string;
  /** What a screen reader says for "−" and "+". */
  spoken?: readonly [minus: string, plus: string];
  /** The buttons' height. */
  size?: number;
}

/** "−", a value and "+". Only the presses keep to the bounds: the value is shown as it is given. */
export function Stepper({ value, onChange, min, max, step = 1, show, spoken, size = 44 }: StepperProps) {
  const button = (sign: string, by: number, name?: string) => (
    <Pill
      rapid
      label={sign}
      spoken={name}
      minHeight={size}
      fontSize={18}
      style={{ minWidth: size }}
      onPress={() => onChange(clamp(value + by, min, max))}
    />
  );
  return (
    <View style={s.row}>
      {button('−', -step, spoken?.[0])}
      <Text style={s.value}>{show ?? value}</Text>
      {button('+', step, spoken?.[1])}
    </View>
  );
}

const s = themed(() => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  value: { minWidth: 28, flexShrink: 1, textAlign: 'center', fontSize: 18, fontWeight: '800', color: c.ink },
}));
