import { useMemo, type ReactNode } from 'react';
import { Text, View } from 'react-native';
import { chunks } from '@/foundation/chunks';
import { fmtDay } from '@/foundation/clock/familyTime';
import { HUE } from '@/foundation/ui/colors';
import { usePageWidth } from '@/foundation/ui/hooks/useWidth';
import { LongScroll } from '@/foundation/ui/LongScroll';
import { pageColumn } from '@/foundation/ui/Screen';
import { Tap } from '@/foundation/ui/Tap';
import { themed } from '@/foundation/ui/theme';
import { dotted } from '@/foundation/words';
import { isNoteColor, NOTE_COLORS } from '../kit/noteColors';
import type { StickyNote } from './records';

const GAP = 12;
const LEAST_HEIGHT = 150;
const ROOMY_NOTE = 220;
const FEWEST_COLUMNS = 2;

interface Props {
  notes: StickyNote[];
  onOpen: (note: StickyNote) => void;
  head: ReactNode;
}

/** The page's scrolling body. Families keep hundreds of notes, so only those near the window are drawn. */
export function NoteGrid({ notes, onOpen, head }: Props) {
  const columns = Math.max(FEWEST_COLUMNS, Math.floor(usePageWidth() / ROOMY_NOTE));
  const rows = useMemo(
    () => chunks(notes, columns).map((cells, i) => ({ id: cells[0]?.id ?? String(i), cells })),
    [notes, columns],
  );

  return (
    <LongScroll
      rows={rows}
      leastHeight={LEAST_HEIGHT + GAP}
      drawRow={({ cells }) => (
        <View style={s.row}>
          {cells.map((note) => (
            <View key={note.id} style={[s.cell, { width: `${100 / columns}%` }]}>
              <NoteCard note={note} onPress={() => onOpen(note)} />
            </View>
          ))}
        </View>
      )}
      head={<View style={s.head}>{head}</View>}
      foot={null}
      contentContainerStyle={pageColumn()}
    />
  );
}

function NoteCard({ note, onPress }: { note: StickyNote; onPress: () => void }) {
  const backgroundColor = NOTE_COLORS[isNoteColor(note.color) ? note.color : 'yellow'];
  return (
    <Tap onPress={onPress} style={[s.note, { backgroundColor }]}>
      <Text numberOfLines={8} style={[s.text, note.pinned && s.besidePin]}>
        {note.text}
      </Text>
      <Text style={s.footer}>{dotted(note.person, fmtDay(note.created_at))}</Text>
      {note.pinned && <Text style={s.pin}>📌</Text>}
    </Tap>
  );
}

const s = themed(() => ({
  head: { gap: 14, paddingBottom: 14 - GAP / 2 },
  row: { flexDirection: 'row', marginHorizontal: -GAP / 2 },
  cell: { padding: GAP / 2 },
  note: {
    flexGrow: 1,
    justifyContent: 'space-between',
    gap: 10,
    minHeight: LEAST_HEIGHT,
    padding: 14,
    borderRadius: 6,
    borderBottomRightRadius: 22,
    boxShadow: '0 2px 5px rgba(43, 33, 24, 0.18)',
  },
  text: { fontSize: 17, lineHeight: 23, fontWeight: '600', color: HUE.ink },
  besidePin: { paddingRight: 18 },
  footer: { fontSize: 13, fontWeight: '700', color: HUE.muted },
  pin: { position: 'absolute', top: 6, right: 8, fontSize: 18 },
}));
