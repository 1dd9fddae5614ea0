import type { ReactNode } from 'react';
import { Row } from '@/foundation/ui/layout';
import { Stepper as BaseStepper, type StepperProps } from '@/foundation/ui/Stepper';
import { P } from '@/foundation/ui/text';
import { niceDay, shiftDay } from '@/kits/household/days';

interface Props extends Pick<StepperProps, 'value' | 'onChange' | 'show' | 'spoken'> {
  label: string;
  min?: number;
  max?: number;
  /** Follows the "+" in the same row. */
  children?: ReactNode;
}

export function Stepper({ label, min = 1, max = 999, children, ...stepper }: Props) {
  return (
    <Row role="group" aria-label={label}>
      <P bold>{label}</P>
      <BaseStepper min={min} max={max} size={40} {...stepper} />
      {children}
    </Row>
  );
}

interface DayProps extends Pick<Props, 'label' | 'children'> {
  day: string;
  withWeekday?: boolean;
  onChange: (day: string) => unknown;
}

/** Moves a day back and forth, one day at a time. */
export function DayStepper({ day, withWeekday, onChange, ...row }: DayProps) {
  return (
    <Stepper
      value={0}
      min={-1}
      max={1}
      show={niceDay(day, withWeekday)}
      spoken={['A day earlier', 'A day later']}
      onChange={(by) => onChange(shiftDay(day, by))}
      {...row}
    />
  );
}
