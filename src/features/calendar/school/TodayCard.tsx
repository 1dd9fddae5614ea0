import { useState } from 'react';
import { Text, View } from 'react-native';
import { now } from '@/foundation/clock/clock';
import { familyHour } from '@/foundation/clock/familyTime';
import { MINUTE_MS } from '@/foundation/clock/units';
import { usePoll } from '@/foundation/ui/hooks/usePoll';
import { Row } from '@/foundation/ui/layout';
import { Tap } from '@/foundation/ui/Tap';
import { P } from '@/foundation/ui/text';
import { c, legible, themed } from '@/foundation/ui/theme';
import { DayOff, MealLine } from './dayParts';
import { eventLine } from './lines';
import type { SchoolDay, SchoolWeek } from './records';
import { topCard } from './topCard';

const hourNow = () => familyHour(now());

export function TodayCard({ week, onOpen }: { week: SchoolWeek; onOpen: (day: SchoolDay) => void }) {
  const [hour, setHour] = useState(hourNow);
  usePoll(() => setHour(hourNow()), MINUTE_MS, { atOnce: true });

  const card = topCard(week, hour);
  if (!card) return null;
  const { off, weekend, meals, events } = card.shown;
  return (
    <Tap onPress={() => onOpen(card.opens)} style={s.card}>
      <Text style={s.title}>{card.title}</Text>
      <DayOff off={off} large />
      {!off && weekend && <P muted>No school today 🎉</P>}
      {meals.length > 0 && (
        <Row style={s.meals}>
          {meals.map((one) => (
            <View key={one.personId} style={s.column}>
              <MealLine meals={one} kids={week.kids} large />
            </View>
          ))}
        </Row>
      )}
      {events.map((event, i) => (
        <P key={i}>{eventLine({ ...event, endTime: null })}</P>
      ))}
      {meals.length > 0 && <Text style={s.hint}>Tap for the whole menu</Text>}
    </Tap>
  );
}

const s = themed(() => ({
  card: {
    padding: 16,
    gap: 10,
    borderRadius: 20,
    borderWidth: 4,
    borderColor: legible(c.plum),
    backgroundColor: c.card,
  },
  title: { fontSize: 26, fontWeight: '900', color: legible(c.plum) },
  meals: { alignItems: 'flex-start' },
  column: { flexGrow: 1, flexBasis: 200 },
  hint: { fontSize: 14, color: c.muted },
}));
