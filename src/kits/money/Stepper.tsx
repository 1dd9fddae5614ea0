import { Stepper as BaseStepper } from '@/foundation/ui/Stepper';

interface Props {
  value: number;
  onChange: (value: number) => void;
  min?: number;
  max?: number;
  step?: number;
  suffix?: string;
}

export function Stepper({ min = 1, max = 1000, step = 1, suffix = '', ...counter }: Props) {
  return (
    <BaseStepper
      {...counter}
      min={min}
      max={max}
      step={step}
      size={48}
      show={`${counter.value}${suffix}`}
      spoken={step < 0 ? ['More', 'Less'] : ['Less', 'More']}
    />
  );
}
