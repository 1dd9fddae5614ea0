import { Btn } from './Btn';
import { Row } from './layout';

interface Props<T> {
  options: readonly (readonly [value: T, label: string])[];
  value: T | undefined;
  onChange: (value: T) => unknown;
  disabled?: boolean;
}

/** One of a few options: a row of buttons with the chosen one lit. */
export function Choice<T>({ options, value, onChange, disabled }: Props<T>) {
  return (
    <Row>
      {options.map(([option, label]) => (
        <Btn
          key={String(option)}
          label={label}
          kind={option === value ? 'primary' : 'plain'}
          on={option === value}
          disabled={disabled}
          onPress={() => onChange(option)}
        />
      ))}
    </Row>
  );
}
