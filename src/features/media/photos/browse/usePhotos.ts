import { useState } from 'react';
import { forThisFamily } from '@/foundation/server/saveQueue';
import { useLast } from '@/foundation/ui/hooks/useLast';
import { useLoad } from '@/foundation/ui/hooks/useLoad';
import type { UndoBarValue } from '@/kits/household/UndoBar';
import { whenIdle } from '@/native/idle';
import { picturePicker } from '@/native/picturePicker';
import * as calls from '../calls';
import type { Photo, PhotoLimits, SharedPhotoList } from '../records';
import { addFiles } from './adding';
import { kindName } from './words';

const MOST_AT_ONCE = 20;

const choose = () => picturePicker.fromLibrary({ quality: 1, videos: true, most: MOST_AT_ONCE });

export type PhotoBook = ReturnType<typeof usePhotos>;

/** The library, what connected families share, and the writes that leave a toast. */
export function usePhotos() {
  const [shared, setShared] = useState<SharedPhotoList>();
  const { data, error, setError, write, reload } = useLoad('photos', async () => {
    const answer = await calls.loadLibrary();
    // The page does not wait for these, and does without them when they can't be had.
    whenIdle()
      .then(calls.loadSharedPhotos)
      .then(setShared, () => setShared(undefined));
    return answer;
  });
  // A turn that begins or ends loads the library again, and the page stays up meanwhile.
  const library = useLast(data);
  const [toast, setToast] = useState<UndoBarValue | null>(null);
  const [progress, setProgress] = useState('');

  async function add(albumId: string | null, limits: PhotoLimits) {
    const toThisFamily = forThisFamily();
    const send = (file: Blob) => toThisFamily(() => calls.addPhoto(file, albumId));
    let outcome = { added: 0, failures: [] as string[] };
    await write(async () => {
      outcome = await addFiles(await choose(), { limits, send, onProgress: setProgress });
      setProgress('');
    });
    const { added, failures } = outcome;
    if (failures.length > 0) setError(failures.join('\n'));
    if (added > 0) setToast({ msg: added === 1 ? '📷 Added' : `📷 Added ${added}` });
  }

  /** `onGone` runs before the library is read again, so that no other photo shows in the deleted one's place. */
  async function remove(photo: Photo, onGone: () => void) {
    const undo = () => write(() => calls.restorePhoto(photo.id));
    const gone = await write(() => calls.deletePhoto(photo.id).then(onGone));
    if (gone) setToast({ msg: `${kindName(photo)} deleted`, undo });
  }

  async function removeMany(ids: string[], onGone: () => void) {
    const undo = () => write(() => calls.restorePhotos(ids));
    const gone = await write(() => calls.deletePhotos(ids).then(onGone));
    if (gone) setToast({ msg: ids.length === 1 ? 'Deleted' : `${ids.length} deleted`, undo });
  }

  async function emptyBin() {
    if (await write(calls.emptyBin)) setToast({ msg: 'Bin emptied' });
  }

  return {
    library,
    shared,
    error,
    setError,
    write,
    reload,
    toast,
    hideToast: () => setToast(null),
    progress,
    add,
    remove,
    removeMany,
    emptyBin,
  };
}
