import type { ReactNode } from 'react';
import { Row } from '@/foundation/ui/layout';
import { Tap, type TapProps } from '@/foundation/ui/Tap';
import { c, themed } from '@/foundation/ui/theme';
import { useWide } from '../../kit/useFit';
import { Big } from './Big';
import { Glyph } from './boardViews';

/** A row of tools: from the left beside a board, and centred below one. */
export function Tools({ label, children }: { label?: string; children: ReactNode }) {
  const { wide } = useWide();
  return (
    <Row role={label ? 'group' : undefined} aria-label={label} style={wide ? s.beside : s.centred}>
      {children}
    </Row>
  );
}

/** Hints are counted, so a double tap takes only one. */
export function HintButton(props: { small?: boolean; disabled?: boolean; onPress: () => void }) {
  return <Big emoji="💡" label="Hint" color={c.mustard} spends {...props} />;
}

/** A square key with a letter, a number or a picture. */
export function KeyTile({ face, side, ...tap }: TapProps & { face: string; side: number }) {
  return (
    <Tap {...tap} style={[s.key, { width: side, height: side }, tap.disabled && s.used]}>
      <Glyph size={side * 0.52} color={c.ink}>
        {face}
      </Glyph>
    </Tap>
  );
}

const s = themed(() => ({
  beside: { gap: 8 },
  centred: { justifyContent: 'center', gap: 6 },
  key: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 14,
    borderWidth: 3,
    borderColor: c.sky,
    backgroundColor: c.card,
  },
  used: { borderColor: c.line, backgroundColor: c.line, opacity: 0.4 },
}));
