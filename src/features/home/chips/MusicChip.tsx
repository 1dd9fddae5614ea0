import { StyleSheet, Text, View } from 'react-native';
import { router } from 'expo-router';
import { stopMusic, useMusic } from '@/features/media/radio/music';
import { t } from '@/foundation/language/t';
import { HUE } from '@/foundation/ui/colors';
import { Tap } from '@/foundation/ui/Tap';
import { scaledSize } from '@/foundation/ui/theme';

const SMALLEST = 14;

/** The station that is playing, with a Stop button. `size` is the small chips' font size. */
export function MusicChip({ size, paddingVertical }: { size: number; paddingVertical: number }) {
  const { now: station, buffering, paused } = useMusic();
  if (!station) return null;
  return (
    <View style={[s.pill, { paddingVertical }]}>
      <Tap onPress={() => router.push('/music')} hitSlop={8} style={s.station}>
        <Text numberOfLines={1} style={[s.text, { fontSize: scaledSize(Math.max(1.2 * size, SMALLEST)) }]}>
          {paused ? '⏸' : '🎵'} {station.name}
          {buffering && ' …'}
        </Text>
      </Tap>
      <Tap label={t('Stop the music')} onPress={stopMusic} hitSlop={8} style={s.stop}>
        <Text style={[s.text, { fontSize: scaledSize(Math.max(1.1 * size, SMALLEST)) }]}>⏹ {t('Stop')}</Text>
      </Tap>
    </View>
  );
}

const s = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 10,
    maxWidth: '100%',
    paddingLeft: 14,
    paddingRight: 4,
    borderRadius: 999,
    // The faint edge keeps the pill apart from the dark page.
    borderWidth: 1,
    borderColor: '#FFFFFF24',
    backgroundColor: HUE.ink,
  },
  station: { flexShrink: 1 },
  stop: { paddingHorizontal: 12, paddingVertical: 6, borderRadius: 999, backgroundColor: HUE.tomato },
  text: { fontWeight: '700', color: '#fff' },
});
