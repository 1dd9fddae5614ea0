import type { ReactNode } from 'react';
import { Labelled } from '@/foundation/ui/Labelled';
import { Row } from '@/foundation/ui/layout';
import { themed } from '@/foundation/ui/theme';
import { Chip } from './Chip';

/** A wrapping row of chips, under a label where it has one. */
export function ChipRow({
  label,
  labelColor,
  children,
}: {
  label?: string;
  labelColor?: string;
  children: ReactNode;
}) {
  const row = <Row style={s.chips}>{children}</Row>;
  if (!label) return row;
  return (
    <Labelled label={label} color={labelColor}>
      {row}
    </Labelled>
  );
}

interface ChoicesProps<Value> {
  options: readonly (readonly [value: Value, label: string])[];
  value: Value;
  onChange: (value: Value) => unknown;
  color?: string;
  /** Shown on one more chip when the value is none of the options. */
  otherLabel?: string;
}

/** A chip for each option, lit where it is the value. */
export function ChipChoices<Value>({ options, value, onChange, color, otherLabel }: ChoicesProps<Value>) {
  return (
    <>
      {options.map(([option, label], i) => (
        <Chip key={i} label={label} color={color} on={option === value} onPress={() => onChange(option)} />
      ))}
      {!!otherLabel && !options.some(([option]) => option === value) && <Chip label={otherLabel} on />}
    </>
  );
}

const s = themed(() => ({
  chips: { gap: 8 },
}));
