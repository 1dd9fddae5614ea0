import { StyleSheet, View, type ViewStyle } from 'react-native';
import { QUICK_FADE_MS, type FadeInProps } from './FadeIn.types';

/** A CSS animation, since the browser has no native driver to keep a fade off the script's thread. */
export function FadeIn({ ms = QUICK_FADE_MS, waiting, style, ...rest }: FadeInProps) {
  const pace = { animationDuration: `${ms}ms` } as ViewStyle;
  return <View style={[style, waiting ? s.unseen : s.fade, pace]} {...rest} />;
}

const s = StyleSheet.create({
  unseen: { opacity: 0 },
  fade: { animationKeyframes: [{ from: { opacity: 0 } }] } as ViewStyle,
});
