import type { ReactNode } from 'react';
import { Card } from '@/foundation/ui/layout';
import { useScrollTo } from '@/foundation/ui/scroll';

/** A card that comes below the ten steps, where a phone would not show it, so it brings itself into sight. */
export function NextCard({ children }: { children: ReactNode }) {
  const { target, go } = useScrollTo();
  return (
    <Card cardRef={target} onLayout={go}>
      {children}
    </Card>
  );
}
