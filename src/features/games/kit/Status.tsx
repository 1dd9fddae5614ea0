import type { ReactNode } from 'react';
import { Text } from 'react-native';
import { LiveText } from '@/foundation/ui/text';
import { c, legible, themed } from '@/foundation/ui/theme';
import { seatColor, seatName } from './seats';

/** The line above a board. It keeps its place when it is empty. */
export function Status({ children }: { children?: ReactNode }) {
  return (
    <LiveText aria-live="polite" style={s.status}>
      {children}
    </LiveText>
  );
}

interface WhoProps {
  names: readonly string[];
  /** The seat. */
  i: number;
  cpu?: boolean;
  tail?: string;
}

/** A seat's name in its colour, for use inside a `Status`. */
export function Who({ names, i, cpu, tail = '' }: WhoProps) {
  return <Text style={[s.who, { color: legible(seatColor(i)) }]}>{seatName(names, i, cpu) + tail}</Text>;
}

const s = themed(() => ({
  status: {
    minHeight: 28,
    fontSize: 20,
    fontWeight: '700',
    textAlign: 'center',
    userSelect: 'none',
    color: c.ink,
  },
  who: { fontWeight: '800' },
}));
