import { Btn } from '@/foundation/ui/Btn';
import { Row } from '@/foundation/ui/layout';
import { Section } from '@/foundation/ui/Section';
import { P } from '@/foundation/ui/text';
import { openFamily } from '../go';
import type { ChannelCopy, ChannelState, ReleaseAction } from '../records';
import { shortTime } from '../times';
import { canRelease, copyLines } from './lines';

/** A release or a roll-back is asked for first, and then confirmed. */
export interface Asking {
  waiting: ReleaseAction | null;
  ask: (action: ReleaseAction | null) => void;
  busy: boolean;
  confirm: () => Promise<void>;
}

interface Props {
  state: ChannelState;
  asking: Asking;
}

export function CopyLines({ c }: { c: ChannelCopy }) {
  return copyLines(c).map((line) => <P key={line}>{line}</P>);
}

function YesOrCancel({ yes, asking }: { yes: string; asking: Asking }) {
  return (
    <Row>
      <Btn label={yes} kind="primary" busy={asking.busy} onPress={asking.confirm} />
      <Btn label="Cancel" onPress={() => asking.ask(null)} />
    </Row>
  );
}

export function ReleaseCard({ state, asking }: Props) {
  const { same, newInTest } = state;
  return (
    <Section title="🚀 Release to everyone">
      {same ? (
        <P>Test and stable are the same. Nothing to release.</P>
      ) : (
        <>
          <P bold>
            {newInTest.length > 0 ? 'New in test:' : 'New in test (no commit list in this publish):'}
          </P>
          {newInTest.map(({ h, s }) => (
            <P key={h}>
              • {s} <P muted>{h}</P>
            </P>
          ))}
        </>
      )}
      {asking.waiting === 'release' ? (
        <>
          <P bold>
            Give everyone what's in test now? Phones and kitchen screens load it by themselves. You can roll
            back in one step.
          </P>
          <YesOrCancel yes="Yes, release now" asking={asking} />
        </>
      ) : (
        <Row>
          <Btn
            label="Release to everyone"
            kind="primary"
            disabled={!canRelease(state)}
            onPress={() => asking.ask('release')}
          />
        </Row>
      )}
    </Section>
  );
}

export function RollBackCard({ state: { previous }, asking }: Props) {
  const title = '↩️ Roll back';
  if (!previous.release) return <Section title={title} sub="No earlier release to go back to." />;
  return (
    <Section
      title={title}
      sub="Stable goes back to the release before (press again to go forward). Test isn't changed."
    >
      <CopyLines c={previous} />
      {asking.waiting === 'rollback' ? (
        <YesOrCancel yes="Yes, roll back" asking={asking} />
      ) : (
        <Row>
          <Btn label="Roll back" onPress={() => asking.ask('rollback')} />
        </Row>
      )}
    </Section>
  );
}

export function OnTestCard({ families }: Pick<ChannelState, 'families'>) {
  return (
    <Section title={`👪 Families on test (${families.length})`}>
      {families.length > 0 ? (
        <Row>
          {families.map(({ id, name, since }) => (
            <Btn key={id} label={`${name} · since ${shortTime(since)}`} onPress={() => openFamily(id)} />
          ))}
        </Row>
      ) : (
        <P muted>None. Put a family on test from its page (Families → the family → App channel).</P>
      )}
    </Section>
  );
}
