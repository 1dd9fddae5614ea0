import { useEffect } from 'react';
import { askKidPin, setKidPin, type AskedKid } from '@/foundation/pins/kidPin';
import { useMe } from '@/foundation/session/useMe';
import { Btn } from '@/foundation/ui/Btn';
import { Row } from '@/foundation/ui/layout';
import { Section } from '@/foundation/ui/Section';

const askPin = () => askKidPin('money');

/** Shows while the kid's turn, begun without the PIN, may look at money but not move it. */
export function PinOwed({ kid }: { kid: AskedKid }) {
  const { noPin } = useMe();
  if (!noPin?.areas.includes('money')) return null;
  if (noPin.hasPin) return <TypePin />;
  return (
    <Section
      title="🔢 Set a PIN to spend or save"
      sub="You can look at everything. With a PIN, only you can spend or save your money."
    >
      <Row>
        <Btn kind="primary" label="🔢 Set a PIN" onPress={() => setKidPin(kid)} />
      </Row>
    </Section>
  );
}

function TypePin() {
  useEffect(() => void askPin(), []);
  return (
    <Section
      title="🔢 Type your PIN to spend or save"
      sub="You can look at everything. Spending and saving need your PIN, so only you can do it."
    >
      <Row>
        <Btn kind="primary" label="🔢 Type my PIN" onPress={askPin} />
      </Row>
    </Section>
  );
}
