import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Row } from '@/foundation/ui/layout';
import { P } from '@/foundation/ui/text';
import { themed } from '@/foundation/ui/theme';
import { Chip } from '@/kits/calendar/Chip';

/** A wrapping row of chips, with or without a heading. */
export function Chips({ heading, children }: { heading?: string; children: ReactNode }) {
  const row = <Row style={s.row}>{children}</Row>;
  if (!heading) return row;
  return (
    <View role="group" aria-label={heading} style={s.group}>
      <P style={s.heading}>{heading}</P>
      {row}
    </View>
  );
}

interface ChoiceProps<Value> {
  heading?: string;
  options: readonly (readonly [value: Value, label: string])[];
  value: Value | undefined;
  color?: string;
  onChange: (value: Value) => unknown;
}

/** Small chips of which the one for `value` is lit. */
export function ChipChoice<Value>({ heading, options, value, color, onChange }: ChoiceProps<Value>) {
  return (
    <Chips heading={heading}>
      {options.map(([option, label]) => (
        <Chip
          key={String(option)}
          small
          label={label}
          color={color}
          on={option === value}
          onPress={() => onChange(option)}
        />
      ))}
    </Chips>
  );
}

const s = themed(() => ({
  row: { gap: 8, maxWidth: '100%' },
  group: { gap: 6 },
  heading: { fontWeight: '800' },
}));
