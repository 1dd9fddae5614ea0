import type { ReactNode } from 'react';
import { niceDay } from '@/foundation/clock/days';
import { Row } from '@/foundation/ui/layout';
import { PlusMinus, Stepper as BaseStepper, type StepperProps } from '@/foundation/ui/Stepper';
import { P } from '@/foundation/ui/text';
import { shiftDay } from './days';

interface Props extends Pick<StepperProps, 'value' | 'onChange' | 'show' | 'spoken'> {
  label: string;
  min?: number;
  max?: number;
  /** Follows the "+" in the same row. */
  children?: ReactNode;
}

const SIZE = 40;

function Line({ label, children }: Pick<Props, 'label' | 'children'>) {
  return (
    <Row aria-label={label}>
      <P bold>{label}</P>
      {children}
    </Row>
  );
}

export function Stepper({ label, min = 1, max = 999, children, ...stepper }: Props) {
  return (
    <Line label={label}>
      <BaseStepper min={min} max={max} size={SIZE} {...stepper} />
      {children}
    </Line>
  );
}

interface DayProps extends Pick<Props, 'label' | 'children'> {
  day: string;
  withWeekday?: boolean;
  onChange: (day: string) => unknown;
}

/** Moves a day back and forth, one day at a time. */
export function DayStepper({ day, withWeekday, onChange, label, children }: DayProps) {
  return (
    <Line label={label}>
      <PlusMinus
        size={SIZE}
        show={niceDay(day, withWeekday)}
        spoken={['A day earlier', 'A day later']}
        onStep={(by) => onChange(shiftDay(day, by))}
      />
      {children}
    </Line>
  );
}
