import { View } from 'react-native';
import { Err } from './text';
import { c, themed } from './theme';

/** The error line of a long page, for `Screen`'s `top`: it is seen from whichever card caused it. */
export function PinnedErr({ msg }: { msg: string | null }) {
  if (!msg) return null;
  return (
    <View style={s.pinned}>
      <Err msg={msg} />
    </View>
  );
}

const s = themed(() => ({
  pinned: {
    paddingHorizontal: 16,
    paddingVertical: 10,
    alignItems: 'center',
    borderBottomWidth: 1,
    borderColor: c.line,
  },
}));
