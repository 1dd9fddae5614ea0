import { useEffect, useState } from 'react';
import { Text, useWindowDimensions, View } from 'react-native';
import { clamp } from '@/foundation/clamp';
import { now } from '@/foundation/clock/clock';
import { HUE } from '@/foundation/ui/colors';
import { useStable } from '@/foundation/ui/hooks/useStable';
import { Card } from '@/foundation/ui/layout';
import { QR } from '@/foundation/ui/QR';
import { Err, H, P } from '@/foundation/ui/text';
import { c, themed } from '@/foundation/ui/theme';
import { keepAwake } from '@/native/keepAwake';
import { BigCode } from '../BigCode';
import { EndsSignIn } from '../EndsSignIn';
import { NumberedStep } from '../NumberedStep';
import { ANDROID_LINE, iphoneSteps } from '../phoneSteps';
import { approveLink, pairingServer } from './calls';
import { stillWaiting } from './timing';
import { NOT_YET_WAITING, waitForApproval, type Waiting } from './waitingLoop';

const KeepAwakeTag = 'orvo-pair';

interface Props {
  name: string;
  wide: boolean;
  /** A frame or kitchen screen, which stays awake and comes back here after a restart. */
  frame: boolean;
  done: () => unknown;
}

export function ByQr({ name, wide, frame, done }: Props) {
  const [waiting, setWaiting] = useState(NOT_YET_WAITING);
  const newestName = useStable(() => name);
  const newestDone = useStable(done);
  const { height } = useWindowDimensions();

  useEffect(
    () =>
      waitForApproval({
        server: pairingServer,
        now,
        frame,
        name: newestName,
        done: newestDone,
        onChange: (change) => setWaiting((before) => ({ ...before, ...change })),
      }),
    [frame, newestName, newestDone],
  );
  useEffect(() => (frame ? keepAwake(KeepAwakeTag) : undefined), [frame]);

  const { request } = waiting;
  const size = wide ? clamp(height - 300, 220, 330) : 260;
  return (
    <Card style={wide && s.panel}>
      <View style={s.code}>
        {request ? (
          <>
            <QR text={approveLink(request.id)} size={size} />
            <BigCode size={wide ? 44 : 32} aria-label={`The word: ${request.word}`}>
              {request.word}
            </BigCode>
          </>
        ) : (
          <View style={{ width: size, height: size, backgroundColor: c.line }} />
        )}
        <P muted>Your phone shows the same word.</P>
      </View>
      <Steps waiting={waiting} wide={wide} />
    </Card>
  );
}

function Steps({ waiting, wide }: { waiting: Waiting; wide: boolean }) {
  const { request, polledAt, offline, error } = waiting;
  return (
    <View style={[s.steps, wide && s.wideSteps]}>
      {request && stillWaiting(request.since, polledAt) && (
        <Text style={s.notice}>Still waiting — scan this code with your phone camera.</Text>
      )}
      <H style={wide && s.wideHeading}>Join this frame to your family</H>
      {iphoneSteps(request?.word).map((step, i) => (
        <NumberedStep key={i} n={i + 1} text={step} type={wide ? s.wideStep : s.step} />
      ))}
      <P muted>{ANDROID_LINE}</P>
      <EndsSignIn deed="Pairing" />
      {offline && <Err msg="No internet right now. The frame keeps trying by itself — leave it on." />}
      <Err msg={error} />
    </View>
  );
}

const s = themed(() => ({
  panel: { flexDirection: 'row', alignItems: 'center', gap: 40, padding: 20 },
  code: { alignItems: 'center', gap: 6 },
  steps: { gap: 12, marginTop: 8 },
  wideSteps: { flex: 1, gap: 12, marginTop: 0 },
  wideHeading: { fontSize: 28 },
  notice: {
    padding: 12,
    borderRadius: 12,
    backgroundColor: '#FFF3C4',
    color: HUE.ink,
    fontSize: 17,
    fontWeight: '700',
  },
  step: { fontSize: 16, lineHeight: 22 },
  wideStep: { fontSize: 20, lineHeight: 27 },
}));
