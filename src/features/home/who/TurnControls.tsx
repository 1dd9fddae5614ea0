import { Text, View } from 'react-native';
import { t } from '@/foundation/language/t';
import { finishTurn } from '@/foundation/pins/finishTurn';
import { hasKidToken } from '@/foundation/server/api';
import type { MeRecord } from '@/foundation/session/records';
import { useWidthFrom } from '@/foundation/ui/hooks/useWidth';
import { c, textScale, themed } from '@/foundation/ui/theme';
import { SmallBtn } from '../kit/SmallBtn';
import { WhoButton } from './WhoButton';

/**
 * Begins a turn on a screen that is nobody's, or ends a kid's. Where the wide page has no room for the name, the turn
 * chip beside it says it alone.
 */
export function TurnControls({ me, wide }: { me: MeRecord; wide: boolean }) {
  const named = useWidthFrom('nameBesidePager') || !wide;
  if (me.role === 'device') return <WhoButton wide={wide} />;
  if (me.role !== 'kid' || !me.me || !hasKidToken()) return null;
  return (
    <View style={s.row}>
      {named && (
        <Text numberOfLines={1} style={s.name}>
          👋 {me.me.name}
        </Text>
      )}
      <SmallBtn
        label={t('Done (next person)')}
        primary
        // Where not even the name has room, bigger text would be cut off.
        fontSize={named ? undefined : 16 / textScale()}
        onPress={finishTurn}
      />
    </View>
  );
}

const s = themed(() => ({
  row: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 12 },
  name: { flexShrink: 1, fontSize: 18, fontWeight: '800', color: c.ink },
}));
