import { useState } from 'react';
import { View } from 'react-native';
import { Arrows } from '@/foundation/ui/Arrows';
import { Card } from '@/foundation/ui/layout';
import { P } from '@/foundation/ui/text';
import { c, themed } from '@/foundation/ui/theme';
import { monthName } from '../kit/dayNames';
import { addMonths, monthStart } from '../kit/days';
import { MiniMonth } from '../kit/MiniMonth';

/** A month at a time, to pick a day from. */
export function DayGrid({ day, onPick }: { day: string; onPick: (day: string) => void }) {
  const [month, setMonth] = useState(monthStart(day));
  return (
    <Card style={s.card}>
      <View style={s.header}>
        <Arrows
          spoken={['Previous month', 'Next month']}
          size={36}
          onStep={(by) => setMonth(addMonths(month, by))}
        >
          <P aria-live="polite" style={s.month}>
            {monthName(month)}
          </P>
        </Arrows>
      </View>
      <MiniMonth first={month} disc={day} discColor={c.plum} onPick={onPick} />
    </Card>
  );
}

const s = themed(() => ({
  card: { padding: 10 },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  month: { fontWeight: '800' },
}));
