import { View } from 'react-native';
import { Btn } from '@/foundation/ui/Btn';
import { Card, Row } from '@/foundation/ui/layout';
import { H, P } from '@/foundation/ui/text';
import { c, themed } from '@/foundation/ui/theme';
import { ManualStepsBtn } from './ManualStepsBtn';
import { STEPS, type StepState, type StepStates, type StepStatus } from './steps';

const MARKS: Record<StepStatus, { sign: string; spoken: string }> = {
  todo: { sign: '○', spoken: 'To do' },
  doing: { sign: '⏳', spoken: 'Working' },
  done: { sign: '✅', spoken: 'Done' },
  skip: { sign: '–', spoken: 'Skipped' },
  warn: { sign: '⚠️', spoken: 'Warning' },
  fail: { sign: '❌', spoken: 'Failed' },
};

interface Props {
  steps: StepStates;
  asking: boolean;
  /** Set once the run has failed. */
  onRetry?: () => unknown;
}

export function ProgressCard({ steps, asking, onRetry }: Props) {
  return (
    <Card>
      <H>Progress</H>
      <View role="list" style={s.list}>
        {STEPS.map(({ id, label }) => (
          <StepRow key={id} label={label} {...(steps[id] ?? { status: 'todo' })} />
        ))}
      </View>
      {asking && (
        <P bold role="alert" style={s.asking}>
          👉 The frame is asking “Allow USB debugging?”. Tap Allow on the frame.
        </P>
      )}
      {onRetry && (
        <Row>
          <Btn label="Try again" kind="primary" onPress={onRetry} />
          <ManualStepsBtn />
        </Row>
      )}
    </Card>
  );
}

function StepRow({ label, status, note }: StepState & { label: string }) {
  const { sign, spoken } = MARKS[status];
  return (
    <View role="listitem" style={s.step}>
      <P role="img" aria-label={spoken} muted={status === 'todo' || status === 'skip'} style={s.mark}>
        {sign}
      </P>
      <View style={s.words}>
        <P muted={status === 'skip'} bold={status === 'doing' || status === 'fail'}>
          {label}
        </P>
        {!!note && (
          <P muted style={s.note}>
            {note}
          </P>
        )}
      </View>
    </View>
  );
}

const s = themed(() => ({
  list: { gap: 8 },
  step: { flexDirection: 'row', gap: 8 },
  mark: { width: 26, textAlign: 'center' },
  words: { flex: 1 },
  note: { fontSize: 14, lineHeight: 19 },
  asking: {
    padding: 12,
    borderRadius: 14,
    borderWidth: 2,
    borderColor: c.mustard,
    backgroundColor: `${c.mustard}22`,
  },
}));
