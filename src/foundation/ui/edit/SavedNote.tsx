import { useCallback } from 'react';
import { useFlash } from '../hooks/useFlash';
import { LiveText } from '../text';
import { c, legible, themed } from '../theme';

export function useSavedNote(ms = 2500): [string | null, (text?: string) => void] {
  const [note, show] = useFlash<string>(ms);
  return [note, useCallback((text = '✓ Saved') => show(text || null), [show])];
}

interface Props {
  note?: string | null;
  large?: boolean;
  /** Makes a screen reader interrupt itself to say the note. */
  alert?: boolean;
}

/** The line that says what has just been done. */
export function SavedNote({ note, large, alert }: Props) {
  if (!note) return null;
  return (
    <LiveText role={alert ? 'alert' : 'status'} selectable style={[s.note, large && s.large]}>
      {note}
    </LiveText>
  );
}

const s = themed(() => ({
  note: { fontSize: 16, fontWeight: '800', color: legible(c.basil) },
  large: { fontSize: 20 },
}));
