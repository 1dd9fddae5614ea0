import { Btn } from '@/foundation/ui/Btn';
import { useAction } from '@/foundation/ui/hooks/useAction';
import { useLoad } from '@/foundation/ui/hooks/useLoad';
import { Row } from '@/foundation/ui/layout';
import { Section } from '@/foundation/ui/Section';
import { P } from '@/foundation/ui/text';

/** This device's way of being notified. */
export interface PushSwitch {
  isOn: () => Promise<boolean>;
  /** Returns null when done, else why not. */
  turnOn: () => Promise<string | null>;
  turnOff: () => Promise<void>;
  /** Returns whether the server had anywhere to send it. */
  sendTest: () => Promise<boolean>;
}

/** A text instead of the switch says why this device can't have one. */
export function Notifications({ push }: { push: PushSwitch | string }) {
  return (
    <Section
      title="🔔 Notifications on this phone"
      sub="A timer you started here ends, a list reminder comes due, Beat the Clock starts, a birthday is coming, family news."
    >
      {typeof push === 'string' ? <P muted>{push}</P> : <PushButtons push={push} />}
    </Section>
  );
}

function PushButtons({ push }: { push: PushSwitch }) {
  const { data: on, reload } = useLoad('push', push.isOn);
  const { note, busy, error, run } = useAction();

  async function turnOn() {
    const whyNot = await push.turnOn();
    await reload();
    return whyNot;
  }

  async function turnOff() {
    await push.turnOff();
    await reload();
  }

  const tested = (sent: boolean) =>
    sent ? 'Sent. It should show in a moment.' : 'Nothing arrived. Try turning it off and on.';

  return (
    <>
      {on ? (
        <Row>
          <Btn label="Send a test" busy={busy} onPress={() => run(push.sendTest, tested)} />
          <Btn label="Turn off" disabled={busy} onPress={() => run(turnOff)} />
        </Row>
      ) : (
        <Row>
          <Btn label="Turn on" kind="primary" busy={busy} onPress={() => run(turnOn, (whyNot) => whyNot)} />
        </Row>
      )}
      {!!(error || note) && <P role="status">{error || note}</P>}
    </>
  );
}
