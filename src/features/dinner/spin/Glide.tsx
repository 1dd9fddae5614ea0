import { useEffect, useMemo, useRef, useState } from 'react';
import { Animated, Easing } from 'react-native';
import { useStable } from '@/foundation/ui/hooks/useStable';
import { PERSPECTIVE, type GlideProps } from './Glide.types';

function styleOf(what: GlideProps['what'], value: Animated.Value) {
  if (what === 'opacity') return { opacity: value };
  if (what === 'translateY') return { transform: [{ translateY: value }] };
  const degrees = value.interpolate({ inputRange: [0, 360], outputRange: ['0deg', '360deg'] });
  if (what === 'rotate') return { transform: [{ rotate: degrees }] };
  return { transform: [{ perspective: PERSPECTIVE }, { rotateY: degrees }] };
}

/** A view whose motion is handed whole to the platform, so that no frame of it runs the app's code. */
export function Glide({ what, to, from = to, ms, curve, onEnd, label, style, children }: GlideProps) {
  const [value] = useState(() => new Animated.Value(from));
  const target = useRef(from);
  const moved = useMemo(() => styleOf(what, value), [what, value]);
  const ended = useStable(() => onEnd?.());
  const glide = useStable((toValue: number) => {
    const timing = { toValue, duration: ms, easing: Easing.bezier(...curve), useNativeDriver: true };
    Animated.timing(value, timing).start(({ finished }) => finished && ended());
  });

  useEffect(() => {
    if (target.current === to) return;
    target.current = to;
    glide(to);
    return () => value.stopAnimation();
  }, [to, value, glide]);

  return (
    <Animated.View
      renderToHardwareTextureAndroid
      role={label ? 'img' : undefined}
      aria-label={label}
      style={[style, moved]}
    >
      {children}
    </Animated.View>
  );
}
