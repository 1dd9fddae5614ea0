import { Text, View } from 'react-native';
import { router } from 'expo-router';
import { t } from '@/foundation/language/t';
import { Tap } from '@/foundation/ui/Tap';
import { c, scaledSize, themed } from '@/foundation/ui/theme';
import type { Units } from '../kit/units';
import type { HomeWeather } from '../today/records';
import { hourLabel, wxCode } from '../weather/codes';

const NARROW = { now: 38, words: 18, range: 15, hour: 15, hourEmoji: 20, hourTemp: 14, above: 6, inset: 14 };

function wideSizes({ vw, vh }: Units): typeof NARROW {
  const size = (ofWidth: number, ofHeight: number) => Math.min(ofWidth * vw, ofHeight * vh);
  return {
    now: size(5, 9),
    words: size(1.6, 3),
    range: size(1.4, 2.6),
    hour: size(1.5, 2.8),
    hourEmoji: size(2, 3.6),
    hourTemp: size(1.25, 2.3),
    above: 2 * vh,
    inset: size(1.1, 1.8),
  };
}

interface Props {
  weather: HomeWeather;
  /** Set only on a wide screen. */
  units?: Units;
  withHours?: boolean;
}

/** The weather now and in the next hours. A tap opens the forecast. */
export function Weather({ weather, units, withHours = true }: Props) {
  const { code, night, temp, hi, lo, hours } = weather;
  const [emoji, words] = wxCode(code, night);
  const sizes = units ? wideSizes(units) : NARROW;
  const gap = 0.7 * sizes.inset;

  return (
    <Tap
      label={t('Weather: the next 10 days')}
      also={[`${temp}°`, words]}
      onPress={() => router.push('/weather')}
      style={[s.card, { marginTop: sizes.above, padding: sizes.inset, gap }]}
    >
      <View style={[s.top, { gap }]}>
        <Text style={[s.heavy, { fontSize: sizes.now }]}>{emoji}</Text>
        <Text style={[s.heavy, s.temp, { fontSize: sizes.now }]}>{temp}°</Text>
        <View style={s.words}>
          <Text numberOfLines={1} style={[s.heavy, { fontSize: scaledSize(sizes.words) }]}>
            {words}
          </Text>
          {hi != null && lo != null && (
            <Text numberOfLines={2} style={[s.muted, { fontSize: scaledSize(sizes.range) }]}>
              {t('High {hi}° · Low {lo}°', { hi, lo })}
            </Text>
          )}
        </View>
      </View>
      {withHours && !!hours?.length && (
        <View style={[s.hours, { paddingTop: gap }]}>
          {hours.map((hour) => (
            <View key={hour.at} style={s.hour}>
              <Text style={[s.muted, { fontSize: scaledSize(sizes.hour) }]}>{hourLabel(hour.at)}</Text>
              <Text style={[s.heavy, { fontSize: scaledSize(sizes.hourEmoji) }]}>
                {wxCode(hour.code, hour.night)[0]}
              </Text>
              <Text style={[s.heavy, { fontSize: scaledSize(sizes.hourTemp) }]}>{hour.temp}°</Text>
            </View>
          ))}
        </View>
      )}
    </Tap>
  );
}

const s = themed(() => ({
  card: { borderRadius: 24, borderWidth: 2, borderColor: c.line, backgroundColor: c.card },
  top: { flexDirection: 'row', alignItems: 'center' },
  words: { flex: 1, gap: 2 },
  heavy: { fontWeight: '800', color: c.ink },
  temp: { letterSpacing: -1.5 },
  muted: { fontWeight: '600', color: c.muted },
  hours: { flexDirection: 'row', justifyContent: 'space-around', borderTopWidth: 1, borderTopColor: c.line },
  hour: { alignItems: 'center', gap: 2 },
}));
