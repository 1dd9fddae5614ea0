import { useEffect, useState } from 'react';
import { Animated, type ViewProps } from 'react-native';

export function FadeIn({ style, ...rest }: ViewProps) {
  const [opacity] = useState(() => new Animated.Value(0));
  useEffect(
    () => Animated.timing(opacity, { toValue: 1, duration: 150, useNativeDriver: true }).start(),
    [opacity],
  );
  return <Animated.View style={[style, { opacity }]} {...rest} />;
}
