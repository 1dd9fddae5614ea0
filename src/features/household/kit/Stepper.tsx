import { Row } from '@/foundation/ui/layout';
import { Stepper as BaseStepper, type StepperProps } from '@/foundation/ui/Stepper';
import { P } from '@/foundation/ui/text';

interface Props extends Pick<StepperProps, 'value' | 'onChange' | 'show' | 'spoken'> {
  label: string;
  min?: number;
  max?: number;
}

export function Stepper({ label, min = 1, max = 999, ...stepper }: Props) {
  return (
    <Row role="group" aria-label={label}>
      <P bold>{label}</P>
      <BaseStepper min={min} max={max} size={40} {...stepper} />
    </Row>
  );
}
