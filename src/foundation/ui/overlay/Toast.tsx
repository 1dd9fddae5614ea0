import { useEffect } from 'react';
import { Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { t } from '@/foundation/language/t';
import { useStable } from '../hooks/useStable';
import { Tap } from '../Tap';
import { c, darkNow, themed } from '../theme';
import { FadeIn } from './FadeIn';
import { FOOT_GAP, useReachOf } from './foot';
import { Overlay } from './Overlay';

interface BarProps {
  msg: string;
  onUndo?: () => unknown;
  undoLabel?: string;
  role?: 'status' | 'alert';
  numberOfLines?: number;
  /** How far above the bottom of the safe area it floats, at least. */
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

/** A toast whose owner keeps the time. Only its button takes taps: the others reach what lies beneath. */
export function ToastBar(props: BarProps) {
  const { msg, onUndo, undoLabel = t('Undo'), role = 'status', numberOfLines, lift = LOWEST } = props;
  const { bottom } = useSafeAreaInsets();
  const below = useReachOf('turnChip', 'offlineChip', 'tabBar', 'sheetButtons');
  return (
    <Overlay layer="toast" style={[s.place, { paddingBottom: Math.max(lift, below + FOOT_GAP) + bottom }]}>
      <FadeIn role={role} aria-live="polite" style={s.bar}>
        <View style={s.words}>
          <Text numberOfLines={numberOfLines} style={s.message}>
            {msg}
          </Text>
        </View>
        {onUndo && (
          <Tap onPress={onUndo} style={s.undo}>
            <Text style={s.undoLabel}>{undoLabel}</Text>
          </Tap>
        )}
      </FadeIn>
    </Overlay>
  );
}

/** Leaves room for the chip that says that changes wait. It comes and goes too quickly to be dodged. */
const LOWEST = 52;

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
    pointerEvents: 'box-none',
  },
  words: { flexShrink: 1, pointerEvents: 'none' },
  message: { paddingVertical: 10, fontSize: 16, fontWeight: '700', color: c.cream },
  undo: { minHeight: 48, paddingLeft: 20, justifyContent: 'center' },
  // The bar is pale in the dark theme, where mustard needs deepening.
  undoLabel: { fontSize: 16, fontWeight: '800', color: darkNow() ? '#8A5A00' : c.mustard },
}));
