import { router } from 'expo-router';
import { Menu } from '@/features/admin/menu/Menu';
import { useMe } from '@/foundation/session/useMe';
import { Btn } from '@/foundation/ui/Btn';
import { Row } from '@/foundation/ui/layout';
import { Screen } from '@/foundation/ui/Screen';
import { P } from '@/foundation/ui/text';
import { useTheme } from '@/foundation/ui/theme';

export default function Admin() {
  useTheme();
  return (
    <Screen title="Admin">
      {useMe().role === 'grownup' ? (
        <Menu />
      ) : (
        <>
          <P>Only grown-ups can change the family’s settings.</P>
          <Row>
            <Btn label="❓ Help" onPress={() => router.push('/help')} />
          </Row>
        </>
      )}
    </Screen>
  );
}
