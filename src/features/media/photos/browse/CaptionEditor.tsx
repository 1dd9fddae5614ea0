import { useState } from 'react';
import { Btn } from '@/foundation/ui/Btn';
import { ChipRow } from '@/foundation/ui/ChipRow';
import { useUnsaved } from '@/foundation/ui/edit/useUnsaved';
import { Field } from '@/foundation/ui/Field';
import { Card, Row } from '@/foundation/ui/layout';
import { c } from '@/foundation/ui/theme';
import { Pill } from '@/kits/household/Pill';
import type { Photo, PhotoAlbum } from '../records';

const LONGEST_CAPTION = 200;

interface Props {
  photo: Photo;
  albums: PhotoAlbum[];
  onSave: (fields: Pick<Photo, 'caption' | 'albumId'>) => unknown;
  onCancel: () => void;
}

export function CaptionEditor({ photo, albums, onSave, onCancel }: Props) {
  const [caption, setCaption] = useState(photo.caption);
  const [albumId, setAlbumId] = useState(photo.albumId);
  useUnsaved(caption !== photo.caption);
  return (
    <Card>
      <Field
        label="Caption"
        value={caption}
        onChangeText={setCaption}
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
              on={id === albumId}
              onPress={() => setAlbumId(id)}
            />
          ))}
        </ChipRow>
      )}
      <Row>
        <Btn kind="primary" label="Save" onPress={() => onSave({ caption, albumId })} />
        <Btn label="Cancel" onPress={onCancel} />
      </Row>
    </Card>
  );
}
