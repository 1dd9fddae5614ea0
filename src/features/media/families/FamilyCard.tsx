import { toggled } from '@/foundation/toggled';
import { Btn } from '@/foundation/ui/Btn';
import type { Loaded } from '@/foundation/ui/hooks/useLoad';
import { Row } from '@/foundation/ui/layout';
import { Section } from '@/foundation/ui/Section';
import { ask } from '@/foundation/ui/overlay/ask';
import type { PhotoAlbum } from '../photos/records';
import { disconnect, setSwitch, shareAlbum, unshareEvent, type ConnectionsPage } from './calls';
import { dayOf } from './dates';
import type { FamilySharedEvent, ShareSwitch } from './records';
import { SharedEvents } from './SharedEvents';
import { switchNote } from './sharing';
import { AlbumRow, SwitchRow } from './switchRows';
import { useShare, type Family } from './useShare';

interface Props extends Pick<Loaded<ConnectionsPage>, 'busy' | 'write' | 'edit'> {
  family: Family;
  page: ConnectionsPage;
}

/** What one connected family sees of us. Every tap is saved at once. */
export function FamilyCard({ family, page: { albums, events }, busy, write, edit }: Props) {
  const { id, name, since } = family;
  const { share, change } = useShare(family, { write, edit });

  const onSwitch = (which: ShareSwitch, on: boolean) =>
    change({ [which]: on }, () => setSwitch(id, which, on), switchNote(which, on, name));

  function switchAlbum(album: PhotoAlbum, on: boolean) {
    const note = on ? `Sharing “${album.name}” with ${name}` : `Stopped sharing “${album.name}”`;
    const shared = toggled(share.albums, album.id);
    return change({ albums: shared }, () => shareAlbum(id, album.id, on), note);
  }

  const stopSharing = (event: FamilySharedEvent) =>
    write(() => unshareEvent(event.id, id), `Stopped sharing “${event.title}” with ${name}`);

  async function disconnectIfSure() {
    const question = `Disconnect from ${name}? All sharing between your families stops right away, and games with them stop.`;
    if (await ask(question, { danger: 'Disconnect' }))
      await write(() => disconnect(id), `Disconnected from ${name}`);
  }

  return (
    <Section title={name} sub={`Connected since ${dayOf(since)}`}>
      <AlbumRow
        albums={albums}
        sharedIds={share.albums}
        none="Make an album in Photos settings first: you share albums, never everything."
        onSwitch={switchAlbum}
      />
      <SwitchRow name="birthdays" share={share} onSwitch={onSwitch} />
      <SwitchRow name="games" share={share} onSwitch={onSwitch} />
      <SwitchRow name="calEvents" share={share} onSwitch={onSwitch} />
      <SwitchRow name="recipes" share={share} onSwitch={onSwitch} />
      <SharedEvents family={family} events={events} busy={busy} onStop={stopSharing} />
      <Row>
        <Btn kind="danger" label="Disconnect" disabled={busy} onPress={disconnectIfSure} />
      </Row>
    </Section>
  );
}
