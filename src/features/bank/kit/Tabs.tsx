import { Row } from '@/foundation/ui/layout';
import { Pill } from '@/foundation/ui/Pill';
import { c } from '@/foundation/ui/theme';

interface Props<Key> {
  tabs: readonly (readonly [key: Key, label: string])[];
  value: Key;
  onChange: (key: Key) => void;
}

export function Tabs<Key extends string>({ tabs, value, onChange }: Props<Key>) {
  return (
    <Row role="tablist" style={{ gap: 6 }}>
      {tabs.map(([key, label]) => (
        <Pill
          key={key}
          role="tab"
          label={label}
          color={c.mustard}
          on={key === value}
          onPress={() => onChange(key)}
        />
      ))}
    </Row>
  );
}
