import { StyleSheet } from 'react-native';
import { Row } from '@/foundation/ui/layout';
import { c } from '@/foundation/ui/theme';
import { PillChoices } from './Pill';

interface Props<Key> {
  tabs: readonly (readonly [key: Key, label: string])[];
  value: Key;
  onChange: (key: Key) => unknown;
}

export function Tabs<Key extends string>({ tabs, value, onChange }: Props<Key>) {
  return (
    <Row style={s.tabs}>
      <PillChoices options={tabs} value={value} onChange={onChange} color={c.basil} />
    </Row>
  );
}

const s = StyleSheet.create({ tabs: { flexShrink: 1, gap: 8 } });
