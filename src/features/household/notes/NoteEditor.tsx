import { Text } from 'react-native';
import { Btn } from '@/foundation/ui/Btn';
import { ChipRow } from '@/foundation/ui/ChipRow';
import { HUE } from '@/foundation/ui/colors';
import { useUnsaved } from '@/foundation/ui/edit/useUnsaved';
import { Input } from '@/foundation/ui/Field';
import { useFields } from '@/foundation/ui/hooks/useFields';
import { Row } from '@/foundation/ui/layout';
import { Swatch } from '@/foundation/ui/marks';
import { SheetButtons } from '@/foundation/ui/SheetButtons';
import { Err, P } from '@/foundation/ui/text';
import { c, themed } from '@/foundation/ui/theme';
import { Chip } from '../kit/list/Chip';
import { ChipChoices } from '../kit/list/ChipChoices';
import { Sheet } from '../kit/list/Sheet';
import { isNoteColor, NOTE_COLORS } from '../kit/noteColors';
import { MAX_NOTE_TEXT, type NoteDraft } from './records';

interface Props {
  start: NoteDraft;
  /** Whom a note can be for. */
  readers: readonly (readonly [personId: string | null, name: string])[];
  error: string;
  onClose: () => void;
  onSave: (draft: NoteDraft) => Promise<boolean>;
  onArchive: (draft: NoteDraft) => unknown;
  onDelete: (id: string) => unknown;
}

/** A colour that this app doesn't know leaves the sheet in the theme's own colours. */
function paperOf(color: string) {
  return isNoteColor(color)
    ? { bg: NOTE_COLORS[color], ink: HUE.ink, muted: HUE.muted, error: c.danger }
    : { ink: c.ink, muted: c.muted };
}

export function NoteEditor({ start, readers, error, onClose, onSave, onArchive, onDelete }: Props) {
  const { draft, changed, change } = useFields(start);
  const { id, text, color, personId, pinned, archived } = draft;
  const paper = paperOf(color);
  useUnsaved(!!text.trim() && changed, () => onSave(draft));

  if (draft.readOnly) {
    return (
      <Sheet label="Note" bg={paper.bg} onClose={onClose}>
        <Text style={[s.large, { color: paper.ink }]}>{text}</Text>
        <P style={{ color: paper.muted }}>
          Only the person who wrote it (or a grown-up) can change this note.
        </P>
        <Err msg={error} color={paper.error} />
        <Btn label="Close" onPress={onClose} style={s.close} />
      </Sheet>
    );
  }

  return (
    <Sheet label="Note" bg={paper.bg} onClose={onClose}>
      <Input
        value={text}
        onChangeText={(text) => change({ text })}
        placeholder="Write a note…"
        aria-label="Note"
        maxLength={MAX_NOTE_TEXT}
        multiline
        autoFocus={!id}
        placeholderTextColor={paper.muted}
        errorColor={paper.error}
        style={[s.text, !!paper.bg && s.onPaper]}
      />
      <Swatches chosen={color} onChoose={(color) => change({ color })} />
      <ChipRow label="For" labelColor={paper.ink}>
        <ChipChoices
          options={readers}
          value={personId}
          color={c.plum}
          onChange={(personId) => change({ personId })}
        />
      </ChipRow>
      <ChipRow>
        <Chip
          label={pinned ? '📌 Pinned' : '📌 Pin to top'}
          color={c.plum}
          on={pinned}
          onPress={() => change({ pinned: !pinned })}
        />
        {!!id && (
          <Chip label={archived ? '🗄 Take out of archive' : '🗄 Archive'} onPress={() => onArchive(draft)} />
        )}
        {!!id && <Chip label="Delete" onPress={() => onDelete(id)} />}
      </ChipRow>
      <Err msg={error} color={paper.error} />
      <SheetButtons onCancel={onClose} onSave={() => onSave(draft)} />
    </Sheet>
  );
}

function Swatches({ chosen, onChoose }: { chosen: string; onChoose: (color: string) => void }) {
  return (
    <Row>
      {Object.entries(NOTE_COLORS).map(([key, color]) => (
        <Swatch
          key={key}
          label={key}
          color={color}
          size={44}
          ring={key === chosen ? HUE.ink : '#fff'}
          on={key === chosen}
          onPress={() => onChoose(key)}
        />
      ))}
    </Row>
  );
}

const s = themed(() => ({
  large: { fontSize: 24, lineHeight: 32, fontWeight: '600' },
  close: { alignSelf: 'flex-end' },
  text: { minHeight: 150, fontSize: 20 },
  onPaper: {
    borderColor: 'rgba(43, 33, 24, 0.15)',
    backgroundColor: 'rgba(255, 255, 255, 0.45)',
    color: HUE.ink,
  },
}));
