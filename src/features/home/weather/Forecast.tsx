import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Card } from '@/foundation/ui/layout';
import { useScrollTo } from '@/foundation/ui/scroll';
import { P } from '@/foundation/ui/text';
import { WIDTH } from '@/foundation/ui/widths';
import { DayDetail } from './DayDetail';
import { DayRow } from './DayRow';
import { NowCard } from './NowCard';
import type { WeatherReport } from './records';

const NO_PLACE =
  'No place is set for the weather yet. A grown-up can add the town or ZIP code in Admin → 🏠 Name, time zone and weather.';
const NO_DAYS = 'The weather isn’t here right now. It tries again in a few minutes.';

/** The days and one day's details: side by side when there is room, else one or the other. */
export function Forecast({ report }: { report: WeatherReport }) {
  const { width } = useWindowDimensions();
  const [chosen, setChosen] = useState<string | null>(null);
  // A day far down the list would open its details out of sight.
  const { target, go } = useScrollTo({ animated: false });
  const wide = width >= WIDTH.wide;
  const [first] = report.days;

  if (!report.hasPlace || !first) {
    return (
      <Card>
        <P muted>{report.hasPlace ? NO_DAYS : NO_PLACE}</P>
      </Card>
    );
  }

  const detail = report.days.find(({ day }) => day === chosen) ?? (wide ? first : undefined);
  const list = report.days.map((day) => (
    <DayRow
      key={day.day}
      day={day}
      report={report}
      marked={day === detail}
      narrow={!wide}
      onPress={() => {
        setChosen(day.day);
        go();
      }}
    />
  ));

  return (
    <View ref={target} style={s.page}>
      {report.now && (wide || !detail) && <NowCard now={report.now} units={report} />}
      {!detail && (
        <>
          <P muted>Tap a day for its hours, sunrise and sunset, UV and wind.</P>
          <View style={s.list}>{list}</View>
        </>
      )}
      {detail && !wide && <DayDetail day={detail} report={report} onBack={() => setChosen(null)} />}
      {detail && wide && (
        <View style={s.columns}>
          <View style={[s.list, { width: Math.min(520, 0.4 * width) }]}>{list}</View>
          <View style={s.rest}>
            <DayDetail day={detail} report={report} />
          </View>
        </View>
      )}
    </View>
  );
}

const s = StyleSheet.create({
  page: { gap: 14 },
  list: { gap: 8 },
  columns: { flexDirection: 'row', alignItems: 'flex-start', gap: 18 },
  rest: { flex: 1 },
});
