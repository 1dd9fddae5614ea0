import { useEffect, useEffectEvent, useState } from 'react';
import { ownsDevice } from '@/foundation/frameDevice';
import { askGrownup } from '@/foundation/pins/askGrownup';
import { Btn } from '@/foundation/ui/Btn';
import { useAction } from '@/foundation/ui/hooks/useAction';
import { Card, Row } from '@/foundation/ui/layout';
import { Section } from '@/foundation/ui/Section';
import { Err, P } from '@/foundation/ui/text';
import { OrvoDevice } from '@/native/orvoDevice';
import { ImportProgress } from './ImportProgress';
import {
  askToRead,
  importInfo,
  lookOld,
  oldFrameAvailable,
  startOld,
  stopOld,
  useOldFrame,
} from './oldFrame';
import { PACE } from './sending';
import { photosAndVideos } from './words';

interface Props {
  grown: boolean;
  /** Reloads the photo library. */
  onAdded: () => unknown;
}

/** Shows itself only on a frame that can list its old app's photos. */
export function OldFrameCard(props: Props) {
  const [hidden, setHidden] = useState(false);
  if (!oldFrameAvailable() || hidden) return null;
  return <ImportCard {...props} onHide={() => setHidden(true)} />;
}

function ImportCard({ grown, onAdded, onHide }: Props & { onHide: () => void }) {
  const state = useOldFrame();
  const { found, files, phase, msg, sent, open } = state;
  const { run, error } = useAction();
  const showAdded = useEffectEvent(() => void onAdded());

  useEffect(() => void importInfo(), []);
  useEffect(() => {
    if (found === null) void lookOld();
  }, [found]);
  useEffect(() => {
    if (sent > 0 && sent % PACE.batch === 0) showAdded();
  }, [sent]);
  useEffect(() => {
    if (phase === 'done' || phase === 'paused' || phase === 'stopped') showAdded();
  }, [phase]);

  const forGrownups = (reason: string, work: () => Promise<unknown>) => () =>
    grown ? run(work) : askGrownup(reason, () => run(work));

  const atRest = phase === 'idle' || phase === 'stopped';
  if (open || !atRest) {
    const stop = forGrownups('Stopping it is for grown-ups.', stopOld);
    return <ImportProgress state={state} error={error} onStop={stop} onOk={onHide} />;
  }

  if (found === 'permission' && !ownsDevice(OrvoDevice)) {
    return (
      <Card>
        <P muted>
          Photos from the frame’s old calendar app can come into Hobri. Hobri needs your OK to look at the
          frame’s storage first.
        </P>
        <Row>
          <Btn
            label="Look for photos from the old frame app"
            onPress={forGrownups('Looking at the frame’s storage is for grown-ups.', askToRead)}
          />
        </Row>
        <Err msg={error} />
      </Card>
    );
  }

  if (found !== 'ok') return null;
  return (
    <Section title="🖼️ Photos from the old frame app">
      <P>
        The frame’s old calendar app has {photosAndVideos(files)} the family shared to it. Hobri can bring
        them into an album, “From the old frame”, oldest first.
      </P>
      {phase === 'stopped' && (
        <P muted>{msg ?? 'Stopped. Starting again skips the ones that came in already.'}</P>
      )}
      <Row>
        <Btn
          kind="primary"
          label={`Bring in photos from the old frame app (${files})`}
          onPress={forGrownups('Bringing in photos is for grown-ups.', startOld)}
        />
      </Row>
      <Err msg={error} />
    </Section>
  );
}
