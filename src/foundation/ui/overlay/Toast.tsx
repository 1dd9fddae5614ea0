import { useEffect } from 'react';
import { Text } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { t } from '@/foundation/language/t';
import { useStable } from '../hooks/useStable';
import { Tap } from '../Tap';
import { c, darkNow, themed } from '../theme';
import { FadeIn } from './FadeIn';
import { Overlay } from './Overlay';

interface BarProps {
  msg: string;
  onUndo?: () => unknown;
  undoLabel?: string;
  role?: 'status' | 'alert';
  numberOfLines?: number;
  /** How far above the bottom of the safe area it floats. */
  lift?: number;
}

interface Props extends BarProps {
  /** How long until `onDone` is called. */
  ms: number;
  onDone: () => void;
  /** The time starts again when this changes, as it does for a new `msg`. */
  restartOn?: unknown;
}

/** A short message at the bottom of the window, shown for as long as it is mounted. */
export function Toast({ ms, onDone, restartOn, ...bar }: Props) {
  const done = useStable(onDone);

  useEffect(() => {
    const timer = setTimeout(done, ms);
    return () => clearTimeout(timer);
  }, [done, ms, bar.msg, restartOn]);

  return <ToastBar {...bar} />;
}

/** A toast whose owner keeps the time. */
export function ToastBar(props: BarProps) {
  const { msg, onUndo, undoLabel = t('Undo'), role = 'status', numberOfLines, lift = ABOVE_CHIPS } = props;
  const { bottom } = useSafeAreaInsets();
  return (
    <Overlay layer="toast" style={[s.place, { paddingBottom: lift + bottom }]}>
      <FadeIn role={role} aria-live="polite" style={s.bar}>
        <Text numberOfLines={numberOfLines} style={s.message}>
          {msg}
        </Text>
        {onUndo && (
          <Tap onPress={onUndo} style={s.undo}>
            <Text style={s.undoLabel}>{undoLabel}</Text>
          </Tap>
        )}
      </FadeIn>
    </Overlay>
  );
}

/** The turn chip and the offline chip lie along the bottom edge and would cover Undo. */
const ABOVE_CHIPS = 72;

const s = themed(() => ({
  place: { justifyContent: 'flex-end', alignItems: 'center', paddingHorizontal: 16 },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    maxWidth: 560,
    minHeight: 52,
    paddingHorizontal: 20,
    borderRadius: 26,
    backgroundColor: c.ink,
  },
  message: { flexShrink: 1, paddingVertical: 10, fontSize: 16, fontWeight: '700', color: c.cream },
  undo: { minHeight: 48, paddingLeft: 20, justifyContent: 'center' },
  // The bar is pale in the dark theme, where mustard needs deepening.
  undoLabel: { fontSize: 16, fontWeight: '800', color: darkNow() ? '#8A5A00' : c.mustard },
}));
