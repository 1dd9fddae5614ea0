import { Text, View } from 'react-native';
import { clamp } from '../clamp';
import { Pill } from './Pill';
import { c, scaledSize, themed } from './theme';

interface Look {
  /** What a screen reader says for "−" and "+". */
  spoken?: readonly [minus: string, plus: string];
  /** The buttons' height. */
  size?: number;
  /** Fixes the room for the text, so that the buttons stay under the finger while it changes. */
  textWidth?: number;
  fontSize?: number;
}

interface PlusMinusProps extends Look {
  show: string | number;
  onStep: (by: 1 | -1) => unknown;
}

/** "−", a text and "+", for whatever moves in steps. */
export function PlusMinus({ show, onStep, spoken, size = 44, textWidth, fontSize = 18 }: PlusMinusProps) {
  const button = (sign: string, by: 1 | -1, name?: string) => (
    <Pill
      rapid
      label={sign}
      spoken={name}
      minHeight={size}
      fontSize={18}
      style={[s.button, { minWidth: size }]}
      onPress={() => onStep(by)}
    />
  );
  return (
    <View style={[s.row, !!textWidth && s.tight]}>
      {button('−', -1, spoken?.[0])}
      <Text aria-live="polite" style={[s.value, { width: textWidth, fontSize: scaledSize(fontSize) }]}>
        {show}
      </Text>
      {button('+', 1, spoken?.[1])}
    </View>
  );
}

export interface StepperProps extends Look {
  value: number;
  onChange: (value: number) => unknown;
  min: number;
  max: number;
  step?: number;
  /** Shown in place of the number. */
  show?: string;
}

/** Steps a number. Only the presses keep to the bounds: the value is shown as it is given. */
export function Stepper({ value, onChange, min, max, step = 1, show, ...look }: StepperProps) {
  return (
    <PlusMinus {...look} show={show ?? value} onStep={(by) => onChange(clamp(value + by * step, min, max))} />
  );
}

const s = themed(() => ({
  row: { maxWidth: '100%', flexDirection: 'row', alignItems: 'center', gap: 10 },
  tight: { gap: 2 },
  button: { paddingHorizontal: 0, paddingVertical: 0 },
  value: { minWidth: 28, flexShrink: 1, textAlign: 'center', fontWeight: '800', color: c.ink },
}));
