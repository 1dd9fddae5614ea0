import { Text } from 'react-native';
import { t } from '@/foundation/language/t';
import { Tap } from '@/foundation/ui/Tap';
import { c, scaledSize, themed } from '@/foundation/ui/theme';
import { askWhosHere } from '@/kits/who/whosHere';

export function WhoButton({ wide }: { wide: boolean }) {
  return (
    <Tap onPress={askWhosHere} hitSlop={4} style={[s.button, wide ? s.wide : s.narrow]}>
      <Text style={[s.label, { fontSize: scaledSize(wide ? 18 : 17) }]}>👋 {t('Who’s here?')}</Text>
    </Tap>
  );
}

const s = themed(() => ({
  button: { borderRadius: 999, backgroundColor: c.ink },
  wide: { paddingHorizontal: 18, paddingVertical: 9 },
  narrow: { alignSelf: 'flex-start', paddingHorizontal: 16, paddingVertical: 8 },
  label: { fontWeight: '800', color: c.cream },
}));
