import { StyleSheet, View, type ViewProps } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

/** The translucent bar along the bottom of a camera that fills the window. */
export function CaptionBar({ style, ...rest }: ViewProps) {
  const { bottom } = useSafeAreaInsets();
  return <View style={[s.bar, { paddingBottom: PADDING + bottom }, style]} {...rest} />;
}

const PADDING = 16;

const s = StyleSheet.create({
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    padding: PADDING,
    alignItems: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.6)',
  },
});
