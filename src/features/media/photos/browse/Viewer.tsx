import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { leaveApp } from '@/foundation/pins/openOutside';
import { authHeaders } from '@/foundation/server/api';
import { messageOf } from '@/foundation/server/errors';
import { Arrows } from '@/foundation/ui/Arrows';
import { Btn } from '@/foundation/ui/Btn';
import { Row } from '@/foundation/ui/layout';
import { Err, P } from '@/foundation/ui/text';
import { Sheet } from '@/kits/household/Sheet';
import { openGuardedPicture } from '@/native/guardedFile';
import { editPhoto, markFavourite, src } from '../calls';
import { PhotoImage } from '../PhotoImage';
import type { Photo, PhotoAlbum } from '../records';
import { VideoPlayer } from '../VideoPlayer';
import { CaptionEditor } from './CaptionEditor';
import type { PhotoBook } from './usePhotos';
import { detailsOf, nameOf } from './words';

const TALLEST = 560;
const SHARE_OF_WINDOW = 0.55;
/** The editor takes the picture's room, so that it shows without scrolling. */
const SHARE_WHILE_EDITING = 0.3;

interface Props {
  list: Photo[];
  i: number;
  /** Null closes the viewer. */
  setI: (i: number | null) => void;
  albums: PhotoAlbum[];
  book: Pick<PhotoBook, 'error' | 'setError' | 'write' | 'remove'>;
}

/** One photo or video in a sheet. It shows a position in the list, so a deleted photo is replaced by the next. */
export function Viewer({ list, i, setI, albums, book: { error, setError, write, remove } }: Props) {
  const { height } = useWindowDimensions();
  const [editedAs, setEditedAs] = useState<string | null>(null);
  const photo = list[i];
  if (!photo) return null;

  // The editor closes when another photo shows, or this one's caption or album changes.
  const state = JSON.stringify([photo.id, photo.caption, photo.albumId]);
  if (editedAs !== null && editedAs !== state) setEditedAs(null);
  const editing = editedAs === state;
  const closeEditor = () => setEditedAs((open) => (open === state ? null : open));
  const close = () => setI(null);
  const boxHeight = Math.min(TALLEST, height * (editing ? SHARE_WHILE_EDITING : SHARE_OF_WINDOW));

  function openFullSize(shown: Photo) {
    setError('');
    const opened = leaveApp(() => openGuardedPicture?.(src(shown, 'full'), authHeaders(), nameOf(shown)));
    return opened?.catch((failure: unknown) => setError(messageOf(failure)));
  }

  return (
    <Sheet title={nameOf(photo)} onClose={close}>
      <View key={photo.id} style={[s.box, { height: boxHeight }]}>
        {photo.kind === 'video' ? (
          <VideoPlayer p={photo} autoPlay />
        ) : (
          <PhotoImage p={photo} fit="contain" style={StyleSheet.absoluteFill} />
        )}
      </View>
      <Err msg={error} />
      <Row>
        <Arrows
          spoken={['Previous', 'Next']}
          size={48}
          atStart={i === 0}
          atEnd={i === list.length - 1}
          onStep={(by) => setI(i + by)}
        />
        {!photo.from && (
          <Btn
            label={photo.fav ? '⭐ Favourite' : '☆ Favourite'}
            onPress={() => write(() => markFavourite(photo.id, !photo.fav))}
          />
        )}
        {photo.canChange && !editing && <Btn label="✏️ Caption / album" onPress={() => setEditedAs(state)} />}
        {photo.canChange && <Btn kind="danger" label="Delete" onPress={() => remove(photo, close)} />}
        {openGuardedPicture && !photo.from && photo.kind === 'photo' && (
          <Btn label="Full size" onPress={() => openFullSize(photo)} />
        )}
      </Row>
      <P muted>{detailsOf(photo)}</P>
      {editing && (
        <CaptionEditor
          photo={photo}
          albums={albums}
          onSave={(fields) => write(() => editPhoto(photo.id, fields).then(closeEditor))}
          onCancel={closeEditor}
        />
      )}
    </Sheet>
  );
}

const s = StyleSheet.create({ box: { borderRadius: 14, overflow: 'hidden', backgroundColor: '#000' } });
