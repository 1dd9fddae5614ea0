import { useRef, useState } from 'react';
import { Btn } from '@/foundation/ui/Btn';
import { useAction } from '@/foundation/ui/hooks/useAction';
import { Err, H, P } from '@/foundation/ui/text';
import { themed } from '@/foundation/ui/theme';
import { qrCamera } from '@/native/qrCamera';
import { BigCode } from '../entry/BigCode';
import { approvePairing, loadPairRequest } from '../entry/pairing/calls';
import type { PairRequest } from '../entry/pairing/records';
import { NextCard } from './NextCard';

const CAMERA_OFF =
  'The camera is off for Hobri. Turn it on in the phone’s Settings → Apps → Hobri, or scan the code with the phone’s own camera app.';
const WRONG_CODE = 'That isn’t Hobri’s pairing code. Point at the QR code on the frame.';
const REQUEST_ID = /[?&]r=([\w-]{20,64})/;

/** Scans the code that the frame now shows, and approves it as a kitchen screen. */
export function ApproveCard({ onApproved, onSkip }: { onApproved: () => void; onSkip: () => unknown }) {
  const [scanning, setScanning] = useState(false);
  const [request, setRequest] = useState<(PairRequest & { id: string }) | null>(null);
  const { busy, error, setError, run } = useAction();
  // The camera reports a code several times before the preview has closed.
  const reading = useRef(false);

  const openCamera = () =>
    run(async () => {
      if (await qrCamera.allowed()) setScanning(true);
      else setError(CAMERA_OFF);
    });

  async function read(text: string) {
    if (reading.current) return;
    const id = REQUEST_ID.exec(text)?.[1];
    if (!id) return setError(WRONG_CODE);
    reading.current = true;
    setScanning(false);
    await run(async () => setRequest({ ...(await loadPairRequest(id)), id }));
    reading.current = false;
  }

  async function approve(id: string) {
    if (await run(() => approvePairing(id, null))) onApproved();
  }

  return (
    <NextCard>
      <H>Approve the frame</H>
      {request ? (
        <>
          <P>Only approve if the frame shows this same word:</P>
          <BigCode size={36}>{request.word}</BigCode>
          <Btn
            label={`Approve “${request.name}” as a kitchen screen`}
            kind="primary"
            busy={busy}
            onPress={() => approve(request.id)}
          />
          <Btn label="Scan again" disabled={busy} onPress={() => setRequest(null)} />
        </>
      ) : (
        <>
          <P>The frame shows a QR code and a word. Scan the code here.</P>
          {scanning ? (
            <qrCamera.Preview onRead={(text) => void read(text)} style={s.preview} />
          ) : (
            <Btn label="📷 Scan the frame’s QR code" kind="primary" busy={busy} onPress={openCamera} />
          )}
          <Btn label="It’s already paired: skip" onPress={onSkip} />
        </>
      )}
      <Err msg={error} />
    </NextCard>
  );
}

const s = themed(() => ({
  preview: { height: 300, borderRadius: 14, overflow: 'hidden', backgroundColor: '#000' },
}));
