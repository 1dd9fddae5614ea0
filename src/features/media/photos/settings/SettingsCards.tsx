import { router } from 'expo-router';
import { Btn } from '@/foundation/ui/Btn';
import type { Run } from '@/foundation/ui/hooks/useAction';
import { useLoad } from '@/foundation/ui/hooks/useLoad';
import { Row } from '@/foundation/ui/layout';
import { Section } from '@/foundation/ui/Section';
import { loadFamilyLinks } from '../../families/calls';
import { deleteAlbum } from '../calls';
import type { PhotoLibrary } from '../records';
import { AlbumsCard } from './AlbumsCard';
import { SlideshowCard } from './SlideshowCard';
import { useSlideshowSettings } from './useSlideshowSettings';

const ABOUT_FAMILIES = 'Share albums with relatives who have their own Hobri family, and see theirs.';

export function SettingsCards({ library, write }: { library: PhotoLibrary; write: Run }) {
  const control = useSlideshowSettings(library.settings);
  const families = useLoad('families', loadFamilyLinks).data?.families ?? [];
  const names = families.map(({ name }) => name).join(', ');

  async function removeAlbum(id: string) {
    await deleteAlbum(id);
    if (control.settings.albumId === id) await control.choose({ albumId: null });
  }

  return (
    <>
      <SlideshowCard control={control} albums={library.albums} families={families} />
      <Section
        title="Connected families"
        sub={names ? `${ABOUT_FAMILIES} Connected: ${names}.` : ABOUT_FAMILIES}
      >
        <Row>
          <Btn label="👪 Connected families" onPress={() => router.push('/photos/connections')} />
        </Row>
      </Section>
      <AlbumsCard albums={library.albums} write={write} onDelete={(id) => write(() => removeAlbum(id))} />
    </>
  );
}
