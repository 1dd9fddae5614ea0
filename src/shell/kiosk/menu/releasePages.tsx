import { P } from '@/foundation/ui/text';
import { themed } from '@/foundation/ui/theme';
import { releaseOwner } from '../../remoteSetup/remoteSetup';
import type { Menu } from './menu';
import { BackItem, Item, MenuTitle } from './parts';

export function ReleasePage({ menu }: { menu: Menu }) {
  return (
    <>
      <MenuTitle>Remove device owner?</MenuTitle>
      <P style={s.warning}>
        Hobri will stop updating itself without asking, and remote setup will stay open on this Wi-Fi until
        someone turns it off.
      </P>
      <Item label="Yes, remove it" onPress={() => menu.show('releaseSure')} />
      <BackItem onPress={() => menu.show('menu')} />
    </>
  );
}

export function ReleaseSurePage({ menu }: { menu: Menu }) {
  return (
    <>
      <MenuTitle>Are you sure?</MenuTitle>
      <P style={s.warning}>
        This can only be undone by setting the frame up again (Admin → 📺 Screens & phones → 🔧 Set up a
        kitchen frame).
      </P>
      <Item label="Yes, really remove it" onPress={() => menu.act(releaseOwner)} />
      <BackItem onPress={() => menu.show('menu')} />
    </>
  );
}

const s = themed(() => ({ warning: { paddingHorizontal: 6, paddingBottom: 10 } }));
