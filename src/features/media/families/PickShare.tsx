import { toggled } from '@/foundation/toggled';
import { P } from '@/foundation/ui/text';
import type { PhotoAlbum } from '../photos/records';
import type { FullShare, ShareSwitch } from './records';
import { AlbumRow, SwitchRow } from './switchRows';

interface Props {
  share: FullShare;
  albums: PhotoAlbum[];
  onChange: (share: FullShare) => void;
}

/** What a new link starts with. Nothing is sent from here. */
export function PickShare({ share, albums, onChange }: Props) {
  const switches = {
    share,
    onSwitch: (name: ShareSwitch, on: boolean) => onChange({ ...share, [name]: on }),
  };
  return (
    <>
      <SwitchRow name="birthdays" {...switches} />
      <AlbumRow
        albums={albums}
        sharedIds={share.albums}
        none="No albums yet. You can share albums later, from their card."
        onSwitch={({ id }) => onChange({ ...share, albums: toggled(share.albums, id) })}
      />
      <SwitchRow name="games" {...switches} />
      <SwitchRow name="calEvents" {...switches} />
      {share.calEvents && (
        <P muted>They see only the events you share one by one (an event → More → Share with).</P>
      )}
      <P muted>You can change all of this later on their card.</P>
    </>
  );
}
