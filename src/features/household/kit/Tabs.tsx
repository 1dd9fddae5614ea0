import { Row } from '@/foundation/ui/layout';
import { c } from '@/foundation/ui/theme';
import { Pill } from './Pill';

interface Props<Key> {
  tabs: readonly (readonly [key: Key, label: string])[];
  value: Key;
  onChange: (key: Key) => unknown;
}

export function Tabs<Key extends string>({ tabs, value, onChange }: Props<Key>) {
  return (
    <Row>
      {tabs.map(([key, label]) => (
        <Pill key={key} label={label} color={c.basil} on={key === value} onPress={() => onChange(key)} />
      ))}
    </Row>
  );
}
