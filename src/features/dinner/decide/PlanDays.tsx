import { useState } from 'react';
import { Text, View } from 'react-native';
import { Tap } from '@/foundation/ui/Tap';
import { themed } from '@/foundation/ui/theme';
import { Muted } from '../kit/blocks';
import { dinnerPalette } from '../kit/look';
import type { Meal } from '../recipes/records';
import { useWeek } from '../week/calls';
import { planDays, planDaysNote } from './plannedDays';

interface Props {
  today: string;
  meal: Meal;
  onPlan: (day: string) => unknown;
}

/** One button for each of the next days. A day that has the meal planned already takes a second tap. */
export function PlanDays({ today, meal, onPlan }: Props) {
  const days = planDays(useWeek().data?.plan ?? [], meal, today);
  const [waiting, setWaiting] = useState<string>();
  const note = planDaysNote(days, waiting);

  return (
    <>
      <View style={s.days}>
        {days.map(({ day, long, short, titles }) => {
          const planned = titles.length > 0;
          return (
            <Tap
              key={day}
              label={planned ? `${long}: already ${titles.join(' and ')}` : long}
              onPress={() => (planned && day !== waiting ? setWaiting(day) : onPlan(day))}
              style={[s.day, planned && s.planned, day === waiting && s.waiting]}
            >
              <Text style={[s.label, planned && s.bold]}>{planned ? `✓ ${short}` : short}</Text>
            </Tap>
          );
        })}
      </View>
      {!!note && (
        <Muted small aria-live="polite" style={s.note}>
          {note}
        </Muted>
      )}
    </>
  );
}

const s = themed(() => {
  const p = dinnerPalette();
  return {
    days: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 6 },
    day: {
      minHeight: 38,
      justifyContent: 'center',
      paddingHorizontal: 12,
      borderWidth: 1.5,
      borderRadius: 999,
      borderColor: p.line,
      backgroundColor: p.card,
    },
    planned: { borderColor: p.basil, backgroundColor: p.basilSoft },
    waiting: { borderColor: p.tomato },
    label: { fontSize: 14, color: p.ink },
    bold: { fontWeight: '700' },
    note: { textAlign: 'center' },
  };
});
