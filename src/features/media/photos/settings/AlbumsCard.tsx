import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Btn } from '@/foundation/ui/Btn';
import { useUnsaved } from '@/foundation/ui/edit/useUnsaved';
import { Field } from '@/foundation/ui/Field';
import { useEntry } from '@/foundation/ui/hooks/useEntry';
import type { Run } from '@/foundation/ui/hooks/useAction';
import { Row } from '@/foundation/ui/layout';
import { Section } from '@/foundation/ui/Section';
import { P } from '@/foundation/ui/text';
import { addAlbum, renameAlbum } from '../calls';
import type { PhotoAlbum } from '../records';

const LONGEST_NAME = 40;

interface Props {
  albums: PhotoAlbum[];
  write: Run;
  onDelete: (id: string) => unknown;
}

export function AlbumsCard({ albums, write, onDelete }: Props) {
  const { typed, setTyped, send } = useEntry((name) => write(() => addAlbum(name)));
  const [renaming, setRenaming] = useState<{ id: string; name: string } | null>(null);
  const renamed = albums.some(({ id, name }) => id === renaming?.id && name !== renaming.name);
  const named = typed.trim() !== '';

  async function rename() {
    if (!renaming) return;
    await renameAlbum(renaming.id, renaming.name);
    // What was typed meanwhile stays.
    setRenaming((now) => (now === renaming ? null : now));
  }

  useUnsaved(renamed || named, () =>
    write(async () => {
      await rename();
      if (named) await addAlbum(typed);
    }),
  );

  const drawAlbum = ({ id, name, count }: PhotoAlbum) =>
    id === renaming?.id ? (
      <Row key={id} style={s.form}>
        <Field
          label="New name"
          value={renaming.name}
          onChangeText={(typed) => setRenaming({ id, name: typed })}
          maxLength={LONGEST_NAME}
          boxStyle={s.field}
        />
        <Row>
          <Btn kind="primary" label="Save" onPress={() => write(rename)} />
          <Btn label="Cancel" onPress={() => setRenaming(null)} />
        </Row>
      </Row>
    ) : (
      <Row key={id} role="group" aria-label={name}>
        <P bold style={s.name}>
          {name} <P muted>({count})</P>
        </P>
        <Row>
          <Btn label="Rename" onPress={() => setRenaming({ id, name })} />
          <Btn kind="danger" label="Delete" onPress={() => onDelete(id)} />
        </Row>
      </Row>
    );

  return (
    <Section title="Albums">
      {albums.map(drawAlbum)}
      {albums.length === 0 && <P muted>No albums yet.</P>}
      <Row style={s.form}>
        <Field
          label="New album"
          value={typed}
          onChangeText={setTyped}
          maxLength={LONGEST_NAME}
          placeholder="Summer trip"
          boxStyle={s.field}
        />
        <Btn label="+ Add album" submits rapid disabled={!named} onPress={send} />
      </Row>
    </Section>
  );
}

const s = StyleSheet.create({
  name: { flexGrow: 1, flexBasis: 120, maxWidth: '100%' },
  form: { alignItems: 'flex-end' },
  field: { flexGrow: 1, flexBasis: 160 },
});
