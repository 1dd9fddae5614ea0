import { Text, View } from 'react-native';
import { router } from 'expo-router';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { fmtTime } from '@/foundation/clock/familyTime';
import { useSession } from '@/foundation/session/session';
import { Btn } from '@/foundation/ui/Btn';
import { useAction } from '@/foundation/ui/hooks/useAction';
import { c, themed, useTheme } from '@/foundation/ui/theme';

/** Under the screens while one of the staff is helping this family. */
export function SupportBanner() {
  useTheme();
  const { me, endSupport } = useSession();
  const { bottom } = useSafeAreaInsets();
  const { busy, run } = useAction();
  if (!me?.support) return null;

  function finish() {
    // First, since the helper's own record may take a while, and by then something else may be open.
    router.replace('/admin/support');
    return run(endSupport);
  }

  const ends = fmtTime(me.support.until, { locale: [] });
  return (
    <View style={[s.bar, { paddingBottom: bottom + 8 }]}>
      <Text numberOfLines={2} style={s.words}>
        {`🤝 Helping ${me.household.name} as ${me.support.name} · ends ${ends}. Every change is in their activity log.`}
      </Text>
      <Btn label={busy ? '…' : 'Done helping'} disabled={busy} onPress={finish} />
    </View>
  );
}

const s = themed(() => ({
  bar: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: 8,
    paddingHorizontal: 14,
    paddingTop: 8,
    backgroundColor: c.plum,
  },
  // On a phone the button goes below, so that two lines hold the whole sentence.
  words: { flexGrow: 1, flexShrink: 1, flexBasis: 340, fontSize: 14, fontWeight: '700', color: '#fff' },
}));
