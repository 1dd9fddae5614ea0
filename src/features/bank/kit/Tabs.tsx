import { Row } from '@/foundation/ui/layout';
import { OneOf, type Options } from '@/foundation/ui/OneOf';
import { Pill } from '@/foundation/ui/Pill';
import { c } from '@/foundation/ui/theme';

interface Props<Key> {
  tabs: Options<Key>;
  value: Key;
  onChange: (key: Key) => void;
}

export function Tabs<Key extends string>({ tabs, ...choice }: Props<Key>) {
  return (
    <Row role="tablist" style={{ gap: 6 }}>
      <OneOf as={Pill} look={{ role: 'tab', color: c.mustard }} options={tabs} {...choice} />
    </Row>
  );
}
