import { Btn } from '@/foundation/ui/Btn';
import { ChipRow } from '@/foundation/ui/ChipRow';
import { useUnsaved } from '@/foundation/ui/edit/useUnsaved';
import { Field } from '@/foundation/ui/Field';
import { useFields } from '@/foundation/ui/hooks/useFields';
import { Card, Row } from '@/foundation/ui/layout';
import { Pill } from '@/foundation/ui/Pill';
import { c } from '@/foundation/ui/theme';
import { wordsOf } from '../library';
import type { Photo, PhotoAlbum, PhotoWords } from '../records';

const LONGEST_CAPTION = 200;

interface Props {
  /** As it was when the editor was opened. */
  photo: Photo;
  albums: PhotoAlbum[];
  onSave: (words: PhotoWords) => unknown;
  onCancel: () => void;
}

export function CaptionEditor({ photo, albums, onSave, onCancel }: Props) {
  const { draft, changed, change, field } = useFields(wordsOf(photo));
  useUnsaved(changed);
  return (
    <Card>
      <Field
        label="Caption"
        {...field('caption')}
        maxLength={LONGEST_CAPTION}
        placeholder="What’s happening?"
      />
      {albums.length > 0 && (
        <ChipRow spoken="Album">
          {[{ id: null, name: 'No album' }, ...albums].map(({ id, name }) => (
            <Pill
              key={id}
              small
              label={name}
              color={c.plum}
              on={id === draft.albumId}
              onPress={() => change({ albumId: id })}
            />
          ))}
        </ChipRow>
      )}
      <Row>
        <Btn kind="primary" label="Save" onPress={() => onSave(draft)} />
        <Btn label="Cancel" onPress={onCancel} />
      </Row>
    </Card>
  );
}
