import { Btn } from './Btn';
import { Row } from './layout';
import { P } from './text';

interface Props<T> {
  /** Leads the row. */
  label?: string;
  options: readonly (readonly [value: T, label: string])[];
  value: T | undefined;
  onChange: (value: T) => unknown;
  disabled?: boolean;
}

/** One of a few options: a row of buttons with the chosen one lit. */
export function Choice<T>({ label, options, value, onChange, disabled }: Props<T>) {
  return (
    <Row role={label ? 'group' : undefined} aria-label={label}>
      {!!label && (
        <P muted style={{ fontWeight: '800' }}>
          {label}
        </P>
      )}
      {options.map(([option, name]) => (
        <Btn
          key={String(option)}
          label={name}
          kind={option === value ? 'primary' : 'plain'}
          on={option === value}
          disabled={disabled}
          onPress={() => onChange(option)}
        />
      ))}
    </Row>
  );
}

const ON_OFF = [
  [true, 'On'],
  [false, 'Off'],
] as const;

export function OnOrOff(props: { label?: string; value: boolean; onChange: (on: boolean) => unknown }) {
  return <Choice options={ON_OFF} {...props} />;
}
