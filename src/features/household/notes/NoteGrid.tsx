import { Text, View } from 'react-native';
import { fmtDay } from '@/foundation/clock/familyTime';
import { HUE } from '@/foundation/ui/colors';
import { useMeasuredWidth } from '@/foundation/ui/hooks/useSize';
import { Tap } from '@/foundation/ui/Tap';
import { themed } from '@/foundation/ui/theme';
import { dotted } from '@/foundation/words';
import { isNoteColor, NOTE_COLORS } from '../kit/noteColors';
import type { StickyNote } from './records';

const GAP = 12;
const ROOMY_NOTE = 220;
const FEWEST_COLUMNS = 2;

export function NoteGrid({ notes, onOpen }: { notes: StickyNote[]; onOpen: (note: StickyNote) => void }) {
  const { width, onLayout } = useMeasuredWidth();
  const columns = Math.max(FEWEST_COLUMNS, Math.floor(width / ROOMY_NOTE));
  return (
    <View style={s.grid} onLayout={onLayout}>
      {notes.map((note) => (
        <View key={note.id} style={[s.cell, { width: `${100 / columns}%` }]}>
          <NoteCard note={note} onPress={() => onOpen(note)} />
        </View>
      ))}
    </View>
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
  grid: { flexDirection: 'row', flexWrap: 'wrap', margin: -GAP / 2 },
  cell: { padding: GAP / 2 },
  note: {
    flexGrow: 1,
    justifyContent: 'space-between',
    gap: 10,
    minHeight: 150,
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
