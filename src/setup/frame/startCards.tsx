import { ActivityIndicator } from 'react-native';
import { Btn } from '@/foundation/ui/Btn';
import { Field } from '@/foundation/ui/Field';
import { Card, Row } from '@/foundation/ui/layout';
import { H, P } from '@/foundation/ui/text';
import { c } from '@/foundation/ui/theme';
import { Option } from '../Option';
import { NAME_LIMIT } from '@/setup/entry/pairing/deviceName';
import type { FrameCandidate } from './discovery';
import { ManualStepsBtn } from './ManualStepsBtn';
import { isKnownFrame } from './models';
import { hostToSetUp, type Setup } from './setupStore';

export function IntroCard({ signedIn, onFind }: { signedIn: boolean; onFind: () => unknown }) {
  return (
    <Card>
      <H>Before you start</H>
      <P>1. The frame is on, and on the same Wi-Fi as this phone.</P>
      <P>2. Nobody is using the frame (it will restart into Hobri).</P>
      <P muted>Hobri finds the frame on your Wi-Fi and sets it up from here. Nothing to type on the frame.</P>
      {!signedIn && (
        <P>
          You’re not signed in, so this sets the frame up for someone else’s family. It ends with the frame
          showing a code for them to scan with their phone.
        </P>
      )}
      <Row>
        <Btn label="🔍 Find frames" kind="primary" onPress={onFind} />
        <ManualStepsBtn />
      </Row>
    </Card>
  );
}

export function FindingCard() {
  return (
    <Card>
      <Row>
        <H>Looking on your Wi-Fi…</H>
        <ActivityIndicator color={c.tomato} aria-hidden />
      </Row>
      <P muted>This takes about 10 seconds.</P>
    </Card>
  );
}

export function PickCard({ setup }: { setup: Setup }) {
  const { found, host, typed, choose } = setup;
  return (
    <Card>
      <H>{found.length ? 'Pick the frame' : 'No frames found'}</H>
      {found.map((frame) => (
        <FrameRow
          key={frame.host}
          frame={frame}
          chosen={frame.host === host}
          onPress={() => choose({ host: frame.host })}
        />
      ))}
      {!found.length && (
        <P>
          Check that the frame is on and on the same Wi-Fi as this phone. If it still isn’t found, the manual
          steps show how to turn remote setup on.
        </P>
      )}
      <Field
        label="Or type the frame’s address"
        placeholder="192.168.1.50"
        keyboardType="numeric"
        autoCapitalize="none"
        value={typed}
        onChangeText={(text) => choose({ typed: text })}
      />
      <Row>
        <Btn label="Next" kind="primary" disabled={!hostToSetUp(setup)} onPress={setup.next} />
        <Btn label="Look again" onPress={setup.find} />
        <ManualStepsBtn />
      </Row>
    </Card>
  );
}

function FrameRow({
  frame,
  chosen,
  onPress,
}: {
  frame: FrameCandidate;
  chosen: boolean;
  onPress: () => void;
}) {
  return (
    <Option role="radio" on={chosen} onPress={onPress}>
      <P bold>
        {frame.model || 'Unknown device'}
        {isKnownFrame(frame.model) && ' (kitchen frame)'}
      </P>
      <P muted>
        {frame.host}
        {frame.needsAllow && ' · it will ask for permission on its screen'}
      </P>
    </Option>
  );
}

export function ReadyCard({ setup, onStart }: { setup: Setup; onStart: () => unknown }) {
  const { host, name, takeCharge, choose } = setup;
  return (
    <Card>
      <H>Set up {host}</H>
      <Field
        label="Name for this screen"
        maxLength={NAME_LIMIT}
        value={name}
        onChangeText={(text) => choose({ name: text })}
      />
      <Option role="checkbox" on={takeCharge} onPress={() => choose({ takeCharge: !takeCharge })}>
        <P bold>Let Hobri update itself and lock remote setup</P>
        <P>
          From the factory, anyone on your Wi-Fi can take over this frame (its “remote setup” is open). With
          this ticked, Hobri puts itself in charge of the frame: it closes remote setup, installs its own
          updates at night, and only a grown-up can open remote setup again (for 30 minutes, from Admin on
          their phone or the frame’s hidden corner menu).
        </P>
        <P muted>
          Only works on a frame with no Google or other accounts on it. You can undo it in the frame’s hidden
          corner menu (Remove device owner).
        </P>
      </Option>
      <Row>
        <Btn label="Set it up" kind="primary" disabled={!name.trim()} onPress={onStart} />
        <Btn label="Back" onPress={setup.back} />
      </Row>
    </Card>
  );
}
