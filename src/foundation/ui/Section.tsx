import type { ReactNode } from 'react';
import { Card } from './layout';
import { H, P } from './text';

/** A card under a heading, which also names it for screen readers. */
export function Section({ title, sub, children }: { title: string; sub?: string; children?: ReactNode }) {
  return (
    <Card aria-label={title}>
      <H>{title}</H>
      {!!sub && <P muted>{sub}</P>}
      {children}
    </Card>
  );
}
