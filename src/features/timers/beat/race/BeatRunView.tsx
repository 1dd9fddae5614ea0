import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTimeout } from '@/foundation/ui/hooks/useTimeout';
import { Shield } from '@/foundation/ui/overlay/Shield';
import { c } from '@/foundation/ui/theme';
import type { BeatRun, BeatState } from '../records';
import { Results, TimeIsUp } from './endings';
import { HomeCorner } from './HomeCorner';
import { Running } from './Running';
import { useRace } from './useRace';

interface Props {
  run: BeatRun;
  /** Tapped away, or left alone for long enough. */
  onClose: () => unknown;
  onHome?: () => unknown;
  /** Gets the run as it stands after a grown-up ended it here. */
  onRun?: (run: BeatRun) => unknown;
}

const CLOSES_AFTER_MS: Partial<Record<BeatState, number>> = { done: 60_000, starred: 90_000 };

/** A run on the whole screen. Another run starts afresh. */
export function BeatRunView(props: Props) {
  return <OneRun key={props.run.id} {...props} />;
}

function OneRun({ run, onClose, onHome, onRun }: Props) {
  const { state, left, message } = useRace(run);
  const insets = useSafeAreaInsets();
  const closesAfter = CLOSES_AFTER_MS[state];
  useTimeout(onClose, closesAfter ?? 0, { on: closesAfter !== undefined });

  const backgroundColor = { running: c.sky, done: c.tomato, starred: c.basil, stopped: c.basil }[state];
  return (
    <View style={[s.page, { backgroundColor, paddingTop: insets.top }]}>
      {state === 'running' ? (
        <Running run={run} left={left} message={message} onRun={onRun} />
      ) : state === 'done' ? (
        <TimeIsUp run={run} left={left} onClose={onClose} />
      ) : (
        <Results run={run} onClose={onClose} />
      )}
      {onHome && <HomeCorner onHome={onHome} />}
      {state !== 'running' && <Shield key={state} layer="bars" />}
    </View>
  );
}

const s = StyleSheet.create({ page: { flex: 1 } });
