import { useState } from 'react';
import { useMe } from '@/foundation/session/useMe';
import { toggled } from '@/foundation/toggled';
import { Card } from '@/foundation/ui/layout';
import { P } from '@/foundation/ui/text';
import { OldFrameCard } from '../../oldFrame/OldFrameCard';
import { restorePhoto } from '../calls';
import type { Photo, PhotoLibrary } from '../records';
import { albumOf, familyOf, type Tab } from '../tabs';
import { AddOrSelect, Selecting } from './actionRows';
import { Bin } from './Bin';
import { PhotoGrid } from './PhotoGrid';
import { TabPills } from './TabPills';
import type { PhotoBook } from './usePhotos';
import { emptyText, usageLine } from './words';

interface Props {
  book: PhotoBook;
  library: PhotoLibrary;
  tab: Tab;
  onTab: (tab: Tab) => void;
  /** The photos of that tab. */
  shown: Photo[];
  onOpen: (photo: Photo) => void;
}

export function PhotoPage({ book, library, tab, onTab, shown, onOpen }: Props) {
  const me = useMe();
  const [ticked, setTicked] = useState<string[] | null>(null);
  const grown = me.role === 'grownup';
  const canAdd = me.role !== 'device' && !me.shared && familyOf(tab) === null;
  const canSelect = shown.some((photo) => photo.canChange);
  const toDelete = ticked ? shown.map(({ id }) => id).filter((id) => ticked.includes(id)) : [];
  const stopSelecting = () => setTicked(null);

  function changeTab(next: Tab) {
    stopSelecting();
    onTab(next);
  }

  function pressTile(photo: Photo) {
    if (ticked) setTicked(toggled(ticked, photo.id));
    else onOpen(photo);
  }

  const head = (
    <>
      <TabPills
        albums={library.albums}
        families={book.shared?.families ?? []}
        tab={tab}
        onChange={changeTab}
      />
      {me.shared && <OldFrameCard grown={grown} onAdded={book.reload} />}
      {ticked ? (
        <Selecting
          count={toDelete.length}
          onDelete={() => book.removeMany(toDelete, () => setTicked((now) => (now === ticked ? null : now)))}
          onCancel={stopSelecting}
        />
      ) : (
        <AddOrSelect
          progress={book.progress}
          onAdd={canAdd ? () => book.add(albumOf(tab), library.limits) : undefined}
          onSelect={canSelect ? () => setTicked([]) : undefined}
        />
      )}
      {shown.length === 0 && (
        <Card>
          <P muted>{emptyText(tab, canAdd)}</P>
        </Card>
      )}
    </>
  );

  const foot = (
    <>
      <P muted>{usageLine(library, canAdd)}</P>
      <Bin
        items={library.bin}
        keepDays={library.keepDays}
        onRestore={(id) => book.write(() => restorePhoto(id))}
        onEmpty={grown ? book.emptyBin : undefined}
      />
    </>
  );

  return <PhotoGrid photos={shown} ticked={ticked} onPress={pressTile} head={head} foot={foot} />;
}
