import { useEffect } from 'react';
import { Text } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { t } from '@/foundation/language/t';
import { useStable } from '../hooks/useStable';
import { Tap } from '../Tap';
import { c, darkNow, themed } from '../theme';
import { FadeIn } from './FadeIn';
import { Overlay } from './Overlay';

interface Props {
  msg: string;
  /** How long until `onDone` is called. */
  ms: number;
  onDone: () => void;
  onUndo?: () => unknown;
  /** The time starts again when this changes, as it does for a new `msg`. */
  restartOn?: unknown;
  role?: 'status' | 'alert';
  numberOfLines?: number;
}

/** A short message at the bottom of the window, shown for as long as it is mounted. */
export function Toast({ msg, ms, onDone, onUndo, restartOn, role = 'status', numberOfLines }: Props) {
  const done = useStable(onDone);
  const { bottom } = useSafeAreaInsets();

  useEffect(() => {
    const timer = setTimeout(done, ms);
    return () => clearTimeout(timer);
  }, [done, ms, msg, restartOn]);

  return (
    <Overlay layer="toast" style={[s.place, { paddingBottom: ABOVE_CHIPS + bottom }]}>
      <FadeIn role={role} aria-live="polite" style={s.bar}>
        <Text numberOfLines={numberOfLines} style={s.message}>
          {msg}
        </Text>
        {onUndo && (
          <Tap onPress={onUndo} style={s.undo}>
            <Text style={s.undoLabel}>{t('Undo')}</Text>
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
