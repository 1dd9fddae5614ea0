import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { FINGERS, HAND_ORDER, type FingerId } from './layout';
import { BLACK_OUTLINE, PLATE, THIN_OUTLINE } from './look';

const LENGTHS = { lp: 0.55, lr: 0.8, lm: 1, li: 0.85, th: 0.5, ri: 0.85, rm: 1, rr: 0.8, rp: 0.55 };
const LARGE = { width: 24, height: 70, gap: 5, besideThumb: 14 };
const SMALL = { width: 16, height: 44, gap: 3, besideThumb: 8 };

/** Shows which finger presses the next key. */
export const Hands = memo(function Hands({ finger, small }: { finger?: FingerId; small?: boolean }) {
  const { width, height, gap, besideThumb } = small ? SMALL : LARGE;
  return (
    <View
      role="img"
      aria-label={finger ? `Use your ${FINGERS[finger].say}` : 'Your fingers'}
      style={[s.hands, { gap }]}
    >
      {HAND_ORDER.map((id) => (
        <View
          key={id}
          style={[
            { width, height: height * LENGTHS[id], backgroundColor: FINGERS[id].color },
            { borderTopLeftRadius: width / 2, borderTopRightRadius: width / 2 },
            id === 'th' && { width: 1.6 * width, marginHorizontal: besideThumb },
            id === finger ? BLACK_OUTLINE : THIN_OUTLINE,
            finger && id !== finger && s.resting,
          ]}
        />
      ))}
    </View>
  );
});

const s = StyleSheet.create({
  hands: {
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'flex-end',
    paddingHorizontal: 10,
    paddingVertical: 6,
    borderRadius: 14,
    backgroundColor: PLATE,
  },
  resting: { opacity: 0.55 },
});
