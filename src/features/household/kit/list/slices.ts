import { StyleSheet } from 'react-native';

/** A long card drawn in slices, so that `LongScroll` can leave out those that aren't in sight. */
export const slices = StyleSheet.create({
  top: { paddingBottom: 10, borderBottomWidth: 0, borderBottomLeftRadius: 0, borderBottomRightRadius: 0 },
  middle: { gap: 0, paddingVertical: 0, borderTopWidth: 0, borderBottomWidth: 0, borderRadius: 0 },
  bottom: {
    height: 18,
    paddingVertical: 0,
    borderTopWidth: 0,
    borderTopLeftRadius: 0,
    borderTopRightRadius: 0,
  },
});
