import { useEffect, useState } from 'react';
import { Animated } from 'react-native';
import { QUICK_FADE_MS, type FadeInProps } from './FadeIn.types';

export function FadeIn({ ms = QUICK_FADE_MS, waiting, style, ...rest }: FadeInProps) {
  const [opacity] = useState(() => new Animated.Value(0));
  useEffect(() => {
    if (!waiting) Animated.timing(opacity, { toValue: 1, duration: ms, useNativeDriver: true }).start();
  }, [opacity, ms, waiting]);
  return <Animated.View style={[style, { opacity }]} {...rest} />;
}
