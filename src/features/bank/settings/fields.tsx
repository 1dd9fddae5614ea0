import { StyleSheet, type ViewProps } from 'react-native';
import { useStore } from 'zustand';
import { Btn } from '@/foundation/ui/Btn';
import { cardChanged } from '@/foundation/ui/edit/cardEdit';
import { SavedNote } from '@/foundation/ui/edit/SavedNote';
import { Field } from '@/foundation/ui/Field';
import { Row } from '@/foundation/ui/layout';
import { Err } from '@/foundation/ui/text';
import { typedNumber } from '@/kits/money/words';
import { BANK_CARDS, type CardKey } from './draft';
import type { Editor, NotePlace } from './editor';

export interface EditorProps {
  editor: Editor;
}

interface Props<Value> {
  label: string;
  value: Value;
  onChange: (value: Value) => void;
}

export function NameField({ label, value, onChange }: Props<string>) {
  return <Field label={label} value={value} onChangeText={onChange} maxLength={30} boxStyle={s.field} />;
}

export function NumberField({ label, value, onChange }: Props<number | null>) {
  return (
    <Field
      label={label}
      keyboardType="number-pad"
      value={String(value ?? '')}
      onChangeText={(text) => onChange(typedNumber(text))}
      boxStyle={s.field}
    />
  );
}

/** Keeps the boxes in line however many lines their labels take. */
export function FieldRow({ style, children }: ViewProps) {
  return <Row style={[s.row, style]}>{children}</Row>;
}

export function CardNote({ editor, card }: EditorProps & { card: NotePlace }) {
  const note = useStore(editor.store, (state) => state.note);
  if (note?.card !== card) return null;
  return note.ok ? <SavedNote note={note.text} /> : <Err msg={note.text} />;
}

/** A card's Save and Undo buttons, shown only while it has unsaved edits. */
export function SaveRow({ editor, card }: EditorProps & { card: CardKey }) {
  const changed = useStore(editor.store, ({ edited, saved }) => cardChanged(edited, saved, BANK_CARDS[card]));
  return (
    <>
      {changed && (
        <Row>
          <Btn kind="primary" label="Save" onPress={() => editor.saveCard(card)} />
          <Btn label="Undo changes" onPress={() => editor.undoCard(card)} />
        </Row>
      )}
      <CardNote editor={editor} card={card} />
    </>
  );
}

const s = StyleSheet.create({
  row: { alignItems: 'flex-end' },
  field: { flexGrow: 1, flexBasis: 130, width: 130, maxWidth: 460 },
});
