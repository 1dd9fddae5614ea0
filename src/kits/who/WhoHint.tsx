import { usePathname, type Href } from 'expo-router';
import { Text } from 'react-native';
import { t } from '@/foundation/language/t';
import { Btn } from '@/foundation/ui/Btn';
import { Card, Row } from '@/foundation/ui/layout';
import { goHome } from '@/foundation/ui/navigation';
import { c, themed } from '@/foundation/ui/theme';
import { askWhosHere } from './whosHere';

function pickPerson(from: Href) {
  goHome();
  askWhosHere(from);
}

/** For a screen that needs a person while a kitchen screen has nobody's turn. */
export function WhoHint({ text }: { text: string }) {
  const path = usePathname();
  return (
    <Card>
      <Row>
        <Text style={s.text}>{text}</Text>
        <Btn label={t('👋 Who’s here?')} kind="primary" onPress={() => pickPerson(path)} />
      </Row>
    </Card>
  );
}

const s = themed(() => ({ text: { flex: 1, minWidth: 200, fontSize: 18, fontWeight: '700', color: c.ink } }));
