import type { ReactNode } from 'react';
import { typedTime } from '@/foundation/clock/timeOfDay';
import { Field } from '@/foundation/ui/Field';
import { Row } from '@/foundation/ui/layout';
import { themed } from '@/foundation/ui/theme';
import type { Hours } from './times';

const LABELS = { from: 'From', to: 'To' };

interface Props {
  hours: Hours;
  example: Hours;
  onChange: (change: Partial<Hours>) => void;
  /** Buttons that follow the two fields. */
  children?: ReactNode;
}

export function HoursRow({ hours, example, onChange, children }: Props) {
  return (
    <Row style={s.row}>
      {(['from', 'to'] as const).map((end) => (
        <Field
          key={end}
          label={LABELS[end]}
          placeholder={example[end]}
          value={hours[end]}
          onChangeText={(text) => onChange({ [end]: typedTime(text, hours[end]) })}
          boxStyle={s.time}
        />
      ))}
      {children}
    </Row>
  );
}

const s = themed(() => ({ row: { alignItems: 'flex-end' }, time: { width: 92 } }));
