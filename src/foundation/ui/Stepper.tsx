import { View } from 'react-native';
import { clamp } from '../clamp';
import { Arrows, type ArrowsProps } from './Arrows';
import { LiveText } from './text';
import { c, scaledSize, themed } from './theme';

export const MINUS_PLUS = ['−', '+'] as const;

interface Look extends Pick<ArrowsProps, 'spoken' | 'size'> {
  /** Fixes the room for the text, so that the buttons stay under the finger while it changes. */
  textWidth?: number;
  fontSize?: number;
}

interface PlusMinusProps extends Look, Omit<ArrowsProps, 'signs' | 'children'> {
  show: string | number;
}

/** "−", a text and "+", for whatever moves in steps. */
export function PlusMinus({ show, textWidth, fontSize = 18, ...arrows }: PlusMinusProps) {
  return (
    <View style={[s.row, !!textWidth && s.tight]}>
      <Arrows signs={MINUS_PLUS} {...arrows}>
        <LiveText aria-live="polite" style={[s.value, { width: textWidth, fontSize: scaledSize(fontSize) }]}>
          {show}
        </LiveText>
      </Arrows>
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
  value: { minWidth: 28, flexShrink: 1, textAlign: 'center', fontWeight: '800', color: c.ink },
}));
