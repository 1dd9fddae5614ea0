import type { ReactNode } from 'react';
import { Card } from '@/foundation/ui/layout';
import { H, P } from '@/foundation/ui/text';

export function Section({ title, sub, children }: { title: string; sub?: string; children?: ReactNode }) {
  return (
    <Card role="group" aria-label={title}>
      <H>{title}</H>
      {!!sub && <P muted>{sub}</P>}
      {children}
    </Card>
  );
}
