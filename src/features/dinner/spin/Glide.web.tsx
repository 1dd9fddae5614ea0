import { useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';
import { useStable } from '@/foundation/ui/hooks/useStable';
import { PERSPECTIVE, type GlideProps } from './Glide.types';

const STYLES = {
  rotate: (degrees: number) => ({ transform: `rotate(${degrees}deg)` }),
  rotateY: (degrees: number) => ({ transform: `perspective(${PERSPECTIVE}px) rotateY(${degrees}deg)` }),
  translateY: (pixels: number) => ({ transform: `translateY(${pixels}px)` }),
  opacity: (opacity: number) => ({ opacity }),
};

/** In a browser `Animated` redraws its view at every frame, so the browser's own animations do the work. */
export function Glide({ what, to, from = to, ms, curve, onEnd, label, style, children }: GlideProps) {
  const view = useRef<View>(null);
  const target = useRef(from);
  const ended = useStable(() => onEnd?.());
  const glide = useStable((start: number, end: number) => {
    const element = view.current as unknown as HTMLElement;
    return element.animate([STYLES[what](start), STYLES[what](end)], {
      duration: ms,
      easing: `cubic-bezier(${curve.join()})`,
    });
  });

  useLayoutEffect(() => {
    if (target.current === to) return;
    const run = glide(target.current, to);
    target.current = to;
    run.addEventListener('finish', ended);
    return () => run.cancel();
  }, [to, glide, ended]);

  return (
    <View ref={view} role={label ? 'img' : undefined} aria-label={label} style={[style, STYLES[what](to)]}>
      {children}
    </View>
  );
}
