import { useEffect, useState, type ReactNode } from 'react';
import { Animated, type StyleProp, type ViewStyle } from 'react-native';
import { ND } from './look';

interface Props {
  /** The scale that it starts at. */
  from?: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Springs its children in, once. */
export function Pop({ from = 0.6, style, children }: Props) {
  const [scale] = useState(() => new Animated.Value(from));
  useEffect(() => {
    const spring = Animated.spring(scale, { toValue: 1, friction: 5, tension: 140, useNativeDriver: ND });
    spring.start();
    return spring.stop;
  }, [scale]);
  return <Animated.View style={[style, { transform: [{ scale }] }]}>{children}</Animated.View>;
}
