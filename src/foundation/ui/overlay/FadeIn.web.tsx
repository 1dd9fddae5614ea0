import { StyleSheet, View, type ViewProps, type ViewStyle } from 'react-native';

/** A CSS animation, since the browser has no native driver to keep a fade off the script's thread. */
export function FadeIn({ style, ...rest }: ViewProps) {
  return <View style={[style, s.fade]} {...rest} />;
}

const s = StyleSheet.create({
  fade: { animationKeyframes: [{ from: { opacity: 0 } }], animationDuration: '150ms' } as ViewStyle,
});
