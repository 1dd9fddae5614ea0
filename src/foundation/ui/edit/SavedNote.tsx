import { useCallback } from 'react';
import { Text } from 'react-native';
import { useFlash } from '../hooks/useFlash';
import { c, legible, themed } from '../theme';

export function useSavedNote(ms = 2500): [string | null, (text?: string) => void] {
  const [note, show] = useFlash<string>(ms);
  return [note, useCallback((text = '✓ Saved') => show(text), [show])];
}

export function SavedNote({ note }: { note?: string | null }) {
  if (!note) return null;
  return (
    <Text aria-live="polite" style={s.note}>
      {note}
    </Text>
  );
}

const s = themed(() => ({ note: { fontSize: 16, fontWeight: '800', color: legible(c.basil) } }));
