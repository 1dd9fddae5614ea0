import { fmtDayAndTime, fmtTime } from '@/foundation/clock/familyTime';
import { Btn } from '@/foundation/ui/Btn';
import { Row } from '@/foundation/ui/layout';
import { Section } from '@/foundation/ui/Section';
import { P } from '@/foundation/ui/text';
import type { AdminProps } from '../kit/AdminScreen';
import { switchSupport } from '../kit/calls';

export function Support({ s: { support, turn, helping }, send }: AdminProps) {
  const { on, at, by, name, sessions } = support;
  const turnOn = () =>
    send(() => switchSupport(true), 'A Hobri admin can help now. Switch it off when you’re done.');
  const turnOff = () => send(() => switchSupport(false), 'Request Admin Help is off. Any help was ended.');

  return (
    <Section
      title="🤝 Request Admin Help"
      sub={`While this is on, a Hobri admin can open your family to fix something: like a grown-up here, for 2 hours at a time. Not your money, PINs, pairing or invites. Everything they change shows in the Activity log as “${name} (helping)”. Turn it off and any help ends at once.`}
    >
      <Row>
        <Btn label="On" on={on} disabled={turn || helping} onPress={turnOn} />
        <Btn label="Off" on={!on} onPress={turnOff} />
      </Row>
      {!!at && (
        <P muted>
          {on ? 'Turned on' : 'Turned off'}
          {by ? ` by ${by}` : ''} · {fmtDayAndTime(at, [])}
        </P>
      )}
      {sessions.map((helper, i) => (
        <P key={i} bold>
          🤝 {helper.name} is helping now (until {fmtTime(helper.until, { locale: [] })}).
        </P>
      ))}
      {turn && !on && <P muted>Turn it on from your own phone.</P>}
    </Section>
  );
}
