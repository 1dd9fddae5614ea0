import { Text, View } from 'react-native';
import { Card, Row } from '@/foundation/ui/layout';
import { P } from '@/foundation/ui/text';
import { c, themed } from '@/foundation/ui/theme';
import { wxCode } from './codes';
import { nowLine } from './dayWords';
import type { WeatherNow, WeatherUnits } from './records';

export function NowCard({ now, units }: { now: WeatherNow; units: WeatherUnits }) {
  const [emoji, words] = wxCode(now.code, now.night);
  return (
    <Card>
      <Row style={s.row}>
        <Text style={s.large}>{emoji}</Text>
        <Text style={s.large}>{now.temp}°</Text>
        <View style={s.block}>
          <Text style={s.words}>{words ? `Now: ${words}` : 'Now'}</Text>
          <P muted>{nowLine(now, units)}</P>
        </View>
      </Row>
    </Card>
  );
}

const s = themed(() => ({
  row: { columnGap: 16, rowGap: 4 },
  large: { fontSize: 52, fontWeight: '800', color: c.ink },
  block: { flex: 1, minWidth: 220, gap: 2 },
  words: { fontSize: 22, fontWeight: '800', color: c.ink },
}));
