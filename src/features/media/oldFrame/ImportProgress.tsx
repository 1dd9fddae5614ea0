import { Btn } from '@/foundation/ui/Btn';
import { Row } from '@/foundation/ui/layout';
import { ProgressBar } from '@/foundation/ui/ProgressBar';
import { Section } from '@/foundation/ui/Section';
import { Err, P } from '@/foundation/ui/text';
import { pauseOld, resumeOld } from './oldFrame';
import type { OldFrameImport } from './records';
import { progressOf, resultLine, skippedList } from './words';

const PAUSED = 'Paused. It picks up where it stopped, even after a restart.';
const RUNNING =
  'One at a time, so the frame stays usable. You can use the frame meanwhile; it carries on after a restart.';

interface Props {
  state: OldFrameImport;
  error: string;
  onStop: () => unknown;
  onOk: () => void;
}

export function ImportProgress({ state, error, onStop, onOk }: Props) {
  // An import that the server holds open, but that no run drives, shows as paused.
  const phase = state.phase === 'idle' || state.phase === 'stopped' ? 'paused' : state.phase;
  const [running, paused, done] = [phase === 'running', phase === 'paused', phase === 'done'];
  const { percent, line } = progressOf(state);
  const skipped = skippedList(state);

  return (
    <Section
      title={done ? '✓ Photos from the old frame app' : '🖼️ Bringing in photos from the old frame app'}
    >
      {phase === 'looking' && <P muted>Looking at the old app’s photos…</P>}
      {phase === 'checking' && <P muted>Checking which ones Hobri has already…</P>}
      {(running || paused) && state.todo > 0 && (
        <>
          <ProgressBar label="Brought in so far" percent={percent} />
          <P bold>{line}</P>
        </>
      )}
      {(running || paused) && <P muted>{state.msg ?? (paused ? PAUSED : RUNNING)}</P>}
      {done && <P>{resultLine(state)}</P>}
      {!!skipped && <P muted>Skipped: {skipped}</P>}
      <Row>
        {running && <Btn label="⏸ Pause" onPress={pauseOld} />}
        {paused && <Btn kind="primary" label="▶ Go on" onPress={resumeOld} />}
        {(running || paused) && <Btn label="Stop" onPress={onStop} />}
        {done && <Btn label="OK" onPress={onOk} />}
      </Row>
      <Err msg={error} />
    </Section>
  );
}
