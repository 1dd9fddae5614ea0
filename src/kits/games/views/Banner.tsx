import type { ReactNode } from 'react';
import { Btn } from '@/foundation/ui/Btn';
import { Row } from '@/foundation/ui/layout';
import { Shield } from '@/foundation/ui/overlay/Shield';
import { H, LiveText } from '@/foundation/ui/text';
import { c, legible, themed } from '@/foundation/ui/theme';
import { Pop } from './Pop';

interface Props {
  text: string;
  sub?: string;
  onAgain: () => unknown;
  onDone?: () => unknown;
}

/** The card that ends a game. */
export function Banner({ text, sub, onAgain, onDone }: Props) {
  return (
    <EndCard text={text}>
      {!!sub && (
        <LiveText role="status" style={s.sub}>
          {sub}
        </LiveText>
      )}
      <Row style={s.buttons}>
        <Btn label="Play again" kind="primary" onPress={onAgain} style={s.button} />
        {onDone && <Btn label="Done" onPress={onDone} style={s.button} />}
      </Row>
    </EndCard>
  );
}

interface EndCardProps {
  /** Stands above the heading. */
  top?: ReactNode;
  text: string;
  children: ReactNode;
}

/** No score is parted from the name before it. */
const keptTogether = (text: string) => text.replace(/ (?=\d)/g, '\u00A0');

export function EndCard({ top, text, children }: EndCardProps) {
  return (
    <Pop style={s.card}>
      <Shield layer="bars" />
      {top}
      <H aria-live="polite" style={s.text}>
        {keptTogether(text)}
      </H>
      {children}
    </Pop>
  );
}

const s = themed(() => ({
  card: {
    alignItems: 'center',
    gap: 12,
    padding: 20,
    borderRadius: 22,
    borderWidth: 3,
    borderColor: c.mustard,
    backgroundColor: c.card,
  },
  text: { fontSize: 28, textAlign: 'center' },
  sub: { fontSize: 18, fontWeight: '700', textAlign: 'center', color: legible(c.basil) },
  buttons: { justifyContent: 'center' },
  button: { minHeight: 56, minWidth: 120 },
}));
