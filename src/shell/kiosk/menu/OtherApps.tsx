import { useEffect, useState } from 'react';
import { ScrollView } from 'react-native';
import { NotLoaded } from '@/foundation/ui/NotLoaded';
import { themed } from '@/foundation/ui/theme';
import { launcher } from '@/native/launcher';
import { OrvoDevice } from '@/native/orvoDevice';
import type { OtherApp } from '@/native/orvoDevice.types';
import type { Menu } from './menu';
import { BackItem, Item, MenuTitle } from './parts';

const listApps = async () => (await OrvoDevice?.otherApps?.()) ?? [];

export function OtherApps({ menu }: { menu: Menu }) {
  const [apps, setApps] = useState<OtherApp[]>();
  useEffect(() => void listApps().then(setApps, () => setApps([])), []);

  return (
    <>
      <MenuTitle>Other apps</MenuTitle>
      {!apps && <NotLoaded />}
      <ScrollView nestedScrollEnabled style={s.list} contentContainerStyle={s.items}>
        {apps?.map(({ label, pkg }) => (
          <Item key={pkg} label={label} onPress={() => menu.act(() => launcher.openApp(pkg))} />
        ))}
      </ScrollView>
      {apps?.length === 0 && (
        <Item
          label="⚙️  Apps in Android settings"
          onPress={() => menu.act(() => launcher.openPage('android.settings.APPLICATION_SETTINGS'))}
        />
      )}
      <BackItem onPress={() => menu.show('menu')} />
    </>
  );
}

const s = themed(() => ({
  list: { maxHeight: 420 },
  items: { gap: 6 },
}));
