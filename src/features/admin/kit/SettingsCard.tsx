import type { ReactNode } from 'react';
import { Choice } from '@/foundation/ui/Choice';
import { Card } from '@/foundation/ui/layout';
import { H, P } from '@/foundation/ui/text';

interface Props {
  title: string;
  /** What the card is for. */
  about?: string;
  children?: ReactNode;
}

export function SettingsCard({ title, about, children }: Props) {
  return (
    <Card role="group" aria-label={title}>
      <H>{title}</H>
      {!!about && <P muted>{about}</P>}
      {children}
    </Card>
  );
}

const ON_OFF = [
  [true, 'On'],
  [false, 'Off'],
] as const;

export function OnOrOff(props: { label?: string; value: boolean; onChange: (on: boolean) => unknown }) {
  return <Choice options={ON_OFF} {...props} />;
}

/** Says what was just changed; nothing without a note. */
export function DoneLine({ note }: { note: string }) {
  if (!note) return null;
  return (
    <P bold role="status">
      ✅ {note}
    </P>
  );
}
