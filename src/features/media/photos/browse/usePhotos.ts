import { useEffect, useState } from 'react';
import { messageOf } from '@/foundation/server/errors';
import { useFocused } from '@/foundation/ui/hooks/useFocused';
import { useLoad } from '@/foundation/ui/hooks/useLoad';
import { useStable } from '@/foundation/ui/hooks/useStable';
import type { UndoBarValue } from '@/kits/household/UndoBar';
import { whenIdle } from '@/native/idle';
import * as calls from '../calls';
import type { Photo, PhotoLimits, SharedPhotoList } from '../records';
import type { Added } from './adding';
import { uploadSome, useUpload } from './uploading';
import { kindName } from './words';

export type PhotoBook = ReturnType<typeof usePhotos>;

/** The library, what connected families share, and the writes that leave a toast. */
export function usePhotos() {
  const [shared, setShared] = useState<SharedPhotoList>();
  const load = async () => {
    const answer = await calls.loadLibrary();
    // The page does not wait for these, and does without them when they can't be had.
    whenIdle()
      .then(calls.loadSharedPhotos)
      .then(setShared, () => setShared(undefined));
    return answer;
  };
  const { data: library, error, setError, write, reload } = useLoad('photos', load, { forEveryone: true });
  const [toast, setToast] = useState<UndoBarValue | null>(null);
  const { progress, ended } = useUpload();
  const seen = useFocused() && !!library;

  const tell = useStable(({ added, failures }: Added) => {
    useUpload.setState({ ended: null });
    setError(failures.join('\n'));
    if (added > 0) setToast({ msg: added === 1 ? '📷 Added' : `📷 Added ${added}` });
    void reload();
  });
  useEffect(() => {
    if (seen && ended) tell(ended);
  }, [seen, ended, tell]);

  function add(albumId: string | null, limits: PhotoLimits) {
    setError('');
    return uploadSome(albumId, limits).catch((failure: unknown) => setError(messageOf(failure)));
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
