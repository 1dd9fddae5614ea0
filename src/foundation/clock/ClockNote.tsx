import { View } from 'react-native';
import { t } from '@/foundation/language/t';
import { useOffline } from '@/foundation/offline/offline';
import { LiveText } from '@/foundation/ui/text';
import { c, darkNow, themed } from '@/foundation/ui/theme';
import { useClockUnsure } from './clock';

/** Says under a clock that the device is offline, or that its time may be wrong. `size` is the date's. */
export function ClockNote({ size, atLeft }: { size: number; atLeft?: boolean }) {
  const { offline } = useOffline();
  const unsure = useClockUnsure();
  if (!offline && !unsure) return null;

  const fontSize = Math.max(15, Math.round(size * 0.8));
  return (
    <View style={atLeft ? s.leftNote : s.note}>
      {offline && (
        <LiveText role="status" style={[s.chip, { fontSize }]}>
          📡 {t('No internet')}
        </LiveText>
      )}
      {unsure && (
        <LiveText role="status" style={[s.warning, { fontSize: Math.max(14, Math.round(fontSize * 0.7)) }]}>
          ⚠️ {t('Clock may be off — no internet')}
        </LiveText>
      )}
    </View>
  );
}

// These styles must also work on the black night clock, whatever the theme.
const s = themed(() => ({
  note: { alignItems: 'center', gap: 6, marginTop: 8 },
  leftNote: { alignItems: 'flex-start', gap: 6 },
  chip: {
    paddingHorizontal: 14,
    paddingVertical: 5,
    borderRadius: 999,
    overflow: 'hidden',
    backgroundColor: c.slate,
    fontWeight: '700',
    color: '#fff',
  },
  warning: { fontWeight: '700', textAlign: 'center', color: darkNow() ? c.mustard : '#A86400' },
}));
