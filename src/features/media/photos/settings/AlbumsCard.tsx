import { StyleSheet } from 'react-native';
import { Btn } from '@/foundation/ui/Btn';
import { useUnsaved } from '@/foundation/ui/edit/useUnsaved';
import { Field } from '@/foundation/ui/Field';
import { useEntry } from '@/foundation/ui/hooks/useEntry';
import type { Run } from '@/foundation/ui/hooks/useAction';
import { useFields } from '@/foundation/ui/hooks/useFields';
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
  const { draft: renaming, begun, field, open, clear } = useFields({ id: '', name: '' });
  const renamed = begun.filter(({ draft }) => albums.some(({ id }) => id === draft.id));
  const named = typed.trim() !== '';

  async function rename(album: typeof renaming) {
    await renameAlbum(album.id, album.name);
    clear(album);
  }

  useUnsaved(renamed.length > 0 || named, () =>
    write(async () => {
      for (const { draft } of renamed) await rename(draft);
      if (named) await addAlbum(typed);
    }),
  );

  const drawAlbum = ({ id, name, count }: PhotoAlbum) =>
    id === renaming.id ? (
      <Row key={id} style={s.form}>
        <Field label="New name" {...field('name')} maxLength={LONGEST_NAME} boxStyle={s.field} />
        <Row>
          <Btn kind="primary" label="Save" onPress={() => write(() => rename(renaming))} />
          <Btn label="Cancel" onPress={() => clear(renaming)} />
        </Row>
      </Row>
    ) : (
      <Row key={id} aria-label={name}>
        <P bold style={s.name}>
          {name} <P muted>({count})</P>
        </P>
        <Row>
          <Btn label="Rename" onPress={() => open({ id, name })} />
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
