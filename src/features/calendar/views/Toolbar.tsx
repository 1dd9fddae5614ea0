import { router } from 'expo-router';
import { Btn } from '@/foundation/ui/Btn';
import { Row } from '@/foundation/ui/layout';
import { useNarrow } from '@/foundation/ui/Screen';
import { c, themed } from '@/foundation/ui/theme';
import { Chip } from '../kit/Chip';
import { CALENDAR_VIEWS, focusIn, step, type CalendarView } from './ranges';

interface Props {
  view: CalendarView;
  day: string;
  today: string;
  grownup: boolean;
  onGo: (view: CalendarView, day: string) => void;
  onLayers: () => void;
}

export function Toolbar({ view, day, today, grownup, onGo, onLayers }: Props) {
  const narrow = useNarrow();
  return (
    <Row style={s.bar}>
      <Row style={s.row}>
        {CALENDAR_VIEWS.map(([key, label]) => (
          <Chip
            key={key}
            small={narrow}
            label={label}
            color={c.plum}
            on={key === view}
            onPress={() => onGo(key, focusIn(key, day, today))}
          />
        ))}
      </Row>
      <Row style={s.row}>
        {view !== 'next' && (
          <>
            <Chip label="←" spoken="Earlier" onPress={() => onGo(view, step(view, day, -1))} />
            <Chip label="Today" onPress={() => onGo(view, focusIn(view, today, today))} />
            <Chip label="→" spoken="Later" onPress={() => onGo(view, step(view, day, 1))} />
          </>
        )}
        <Chip label="👁" spoken="Show these calendars" onPress={onLayers} />
        <Chip small={narrow} label="🎂 Birthdays" onPress={() => router.push('/birthdays')} />
        <Chip small={narrow} label="⏳ Countdowns" onPress={() => router.push('/calendar/countdowns')} />
        {grownup && (
          <Chip small={narrow} label="⚙ Calendars" onPress={() => router.push('/calendar/settings')} />
        )}
      </Row>
    </Row>
  );
}

const ADD = '+ Add to calendar';

/** A phone's title bar has room only for the short label. */
export function AddBtn({ onPress }: { onPress: () => void }) {
  const narrow = useNarrow();
  return (
    <Btn
      label={narrow ? '+ Event' : ADD}
      spoken={ADD}
      kind="primary"
      onPress={onPress}
      style={narrow && s.narrowAdd}
    />
  );
}

const s = themed(() => ({
  bar: { justifyContent: 'space-between' },
  row: { gap: 6, flexShrink: 1 },
  narrowAdd: { minHeight: 44, paddingHorizontal: 10, paddingVertical: 0 },
}));
