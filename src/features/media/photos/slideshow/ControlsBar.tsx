import { Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { HeaderEnd } from '@/foundation/ui/HeaderEnd';
import { Tap } from '@/foundation/ui/Tap';
import { themed } from '@/foundation/ui/theme';
import { dotted, plural } from '@/foundation/words';
import type { SlideshowSettings } from '../records';

interface Props {
  count: number;
  settings: SlideshowSettings;
  shown: boolean;
  onClose: () => void;
}

/** It hides but stays mounted, since the help that was opened from it must stay open. */
export function ControlsBar({ count, settings: { secs, shuffle }, shown, onClose }: Props) {
  const { top } = useSafeAreaInsets();
  return (
    <View style={[s.bar, { top }, !shown && s.hidden]}>
      <Tap onPress={onClose} style={s.pill}>
        <Text style={s.words}>✕ Close</Text>
      </Tap>
      <View style={[s.pill, s.label]}>
        <Text style={s.words}>{dotted(plural(count, 'item'), `${secs} s each`, shuffle && 'shuffled')}</Text>
      </View>
      <HeaderEnd box={s.help} text={s.words} />
    </View>
  );
}

const SHADE = 'rgba(32, 32, 32, 0.8)';

const s = themed(() => ({
  bar: {
    position: 'absolute',
    right: 0,
    left: 0,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
    padding: 12,
    pointerEvents: 'box-none',
  },
  hidden: { display: 'none' },
  pill: {
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderRadius: 22,
    backgroundColor: SHADE,
  },
  label: { flexShrink: 1, paddingHorizontal: 10, pointerEvents: 'none' },
  help: { marginLeft: 0, borderColor: 'transparent', backgroundColor: SHADE },
  words: { fontSize: 16, fontWeight: '800', textAlign: 'center', color: '#fff' },
}));
