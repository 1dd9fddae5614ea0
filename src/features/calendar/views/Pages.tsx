import { memo, useDeferredValue } from 'react';
import { View } from 'react-native';
import { Row } from '@/foundation/ui/layout';
import { NotLoaded } from '@/foundation/ui/NotLoaded';
import { H } from '@/foundation/ui/text';
import { themed, useTheme } from '@/foundation/ui/theme';
import { longDay, monthName } from '../kit/dayNames';
import { DayView } from './DayView';
import { MonthView } from './MonthView';
import { NextView } from './NextView';
import { covers, rangeFor, step, sundayOf, type CalendarView, type Go } from './ranges';
import { Swipe } from './Swipe';
import type { Shown } from './useShown';
import { WeekView } from './WeekView';
import { YearView } from './YearView';

interface Props {
  view: CalendarView;
  day: string;
  /** A page that was turned to stays under the finger. Any other is scrolled to today, or to its start. */
  turned: boolean;
  today: string;
  /** Undefined until something has been loaded. */
  shown: Shown | undefined;
  /** The load failed, so none is on its way. */
  failed: boolean;
  /** Must not change between draws. */
  onGo: Go;
}

/** The page of the focus day, with its neighbours ready to be swiped in. */
export function Pages(props: Props) {
  const { view, day, onGo } = props;
  if (view === 'next') return <Page {...props} />;

  const page = (by: number) => {
    const stepped = step(view, day, by);
    return <Page key={`${view}|${stepped}`} {...props} day={stepped} aside={by !== 0} />;
  };
  return (
    <Swipe
      pages={[page(-1), page(0), page(1)]}
      pageKey={`${view}|${day}`}
      onMove={(by) => onGo(view, step(view, day, by), true)}
    />
  );
}

function headingOf(view: CalendarView, day: string): string {
  if (view === 'next') return 'Coming up';
  if (view === 'year') return day.slice(0, 4);
  if (view === 'day') return longDay(day);
  return monthName(view === 'week' ? sundayOf(day) : day);
}

/** Whether a phone has to scroll to see all of it. */
const isLong = (view: CalendarView) => view === 'week' || view === 'year';

function hasAny({ events }: Shown, { view, day, today }: Pick<Props, 'view' | 'day' | 'today'>) {
  const [from, to] = rangeFor(view, day, today);
  return events.some(({ start, end }) => start < to && end > from);
}

function Page({ aside, shown, failed, turned, ...props }: Props & { aside?: boolean }) {
  // A page that nobody sees yet is filled after the current one has been painted.
  const settled = useDeferredValue(true, false);
  const filled = !aside || (settled && props.view !== 'year');
  const loaded = shown && covers(shown, props.view, props.day, props.today);
  // A year has its months before it has its dots, and a page that can't be loaded has what was added to it offline.
  // Both are pale, so that no day passes for empty.
  const drawn = loaded || props.view === 'year' || (failed && shown && hasAny(shown, props));
  return (
    <View style={s.page}>
      <Row>
        <H style={s.heading}>{headingOf(props.view, props.day)}</H>
        {!loaded && !aside && !failed && <NotLoaded />}
      </Row>
      {shown && filled && drawn && (
        <View style={[s.body, !loaded && s.pale]}>
          <Body {...props} shown={shown} findsToday={isLong(props.view) && !aside && !turned} />
        </View>
      )}
    </View>
  );
}

interface BodyProps extends Omit<Props, 'failed' | 'turned'> {
  shown: Shown;
  /** Never set for the other views, so that they are not redrawn when they slide aside. */
  findsToday: boolean;
}

const Body = memo(function Body({ view, day, today, shown, findsToday, onGo }: BodyProps) {
  useTheme();
  const openDay = (picked: string) => onGo('day', picked);
  switch (view) {
    case 'day':
      return <DayView day={day} shown={shown} />;
    case 'week':
      return (
        <WeekView
          sunday={sundayOf(day)}
          today={today}
          shown={shown}
          findsToday={findsToday}
          onOpenDay={openDay}
        />
      );
    case 'month':
      return <MonthView first={day} today={today} shown={shown} onOpenDay={openDay} />;
    case 'year':
      return (
        <YearView
          first={day}
          today={today}
          events={shown.events}
          findsToday={findsToday}
          onOpenDay={(picked) => onGo('week', sundayOf(picked))}
        />
      );
    case 'next':
      return <NextView today={today} shown={shown} />;
  }
});

const s = themed(() => ({
  page: { flexGrow: 1, gap: 10 },
  heading: { fontSize: 22 },
  body: { flexGrow: 1 },
  pale: { opacity: 0.5 },
}));
