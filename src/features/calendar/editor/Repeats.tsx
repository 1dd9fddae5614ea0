import { toggled } from '@/foundation/toggled';
import { Chip } from '@/foundation/ui/Chip';
import { ChipRow } from '@/foundation/ui/ChipRow';
import { PlusMinus } from '@/foundation/ui/Stepper';
import { c } from '@/foundation/ui/theme';
import { longDay } from '../kit/dayNames';
import { addDays, addMonths } from '../kit/days';
import type { RepeatRule, WeekdayCode } from '../records';
import { BYDAY_CODES, REPEAT_CHOICES } from './choices';
import { samePace, weekdaysOf, type DraftProps } from './draft';
import { weekEarlier } from './steps';

export function Repeats({ draft, change }: DraftProps) {
  const { repeat, day } = draft;
  const until = repeat?.until ?? null;
  const weekdays = weekdaysOf(draft);
  const changeRule = (fields: Partial<RepeatRule>) => change({ repeat: repeat && { ...repeat, ...fields } });

  function toggleWeekday(code: WeekdayCode) {
    const byday = toggled(weekdays, code);
    if (byday.length > 0) changeRule({ byday });
  }

  return (
    <>
      <ChipRow label="Repeats">
        {REPEAT_CHOICES.map(([label, rule]) => (
          <Chip
            key={label}
            small
            label={label}
            color={c.basil}
            on={samePace(rule, repeat)}
            onPress={() => change({ repeat: rule && { ...rule, until } })}
          />
        ))}
      </ChipRow>
      {repeat?.freq === 'weekly' && (
        <ChipRow>
          {BYDAY_CODES.map(([code, label]) => (
            <Chip
              key={code}
              small
              label={label}
              color={c.basil}
              on={weekdays.includes(code)}
              onPress={() => toggleWeekday(code)}
            />
          ))}
        </ChipRow>
      )}
      {repeat && (
        <ChipRow>
          <Chip
            small
            label="Never ends"
            color={c.basil}
            on={!until}
            onPress={() => changeRule({ until: null })}
          />
          {until ? (
            <PlusMinus
              show={`Last: ${longDay(until)}`}
              spoken={['End a week earlier', 'End a week later']}
              size={36}
              fontSize={16}
              onStep={(by) => changeRule({ until: by < 0 ? weekEarlier(until, day) : addDays(until, 7) })}
            />
          ) : (
            <Chip small label="Ends on a day…" onPress={() => changeRule({ until: addMonths(day, 1) })} />
          )}
        </ChipRow>
      )}
    </>
  );
}
