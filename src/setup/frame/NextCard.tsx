import type { ReactNode } from 'react';
import { Card } from '@/foundation/ui/layout';
import { useScrollTo } from '@/foundation/ui/scroll';

/** A card below the ten steps. It scrolls itself into view, since on a phone it would be off screen. */
export function NextCard({ children }: { children: ReactNode }) {
  const { target, go } = useScrollTo();
  return (
    <Card cardRef={target} onLayout={go}>
      {children}
    </Card>
  );
}
