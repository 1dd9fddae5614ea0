import { View } from 'react-native';
import { Err } from '@/foundation/ui/text';
import { c, themed } from '@/foundation/ui/theme';

/** An outside calendar's colour. */
export function Dot({ color }: { color: string }) {
  return <View style={[s.dot, { backgroundColor: color }]} />;
}

/** The error line of a long page, for `Screen`'s `top`: it is seen from whichever card caused it. */
export function PinnedErr({ msg }: { msg: string }) {
  if (!msg) return null;
  return (
    <View style={s.pinned}>
      <Err msg={msg} />
    </View>
  );
}

const s = themed(() => ({
  dot: { width: 16, height: 16, borderRadius: 8 },
  pinned: {
    paddingHorizontal: 16,
    paddingVertical: 10,
    alignItems: 'center',
    borderBottomWidth: 1,
    borderColor: c.line,
  },
}));
