import { useEffect, useRef } from 'react';
import { ymdOk } from '@/foundation/clock/familyTime';
import { useParams } from '@/foundation/ui/hooks/useParams';
import { useStable } from '@/foundation/ui/hooks/useStable';
import type { CalendarEvent, DatedPage } from '../records';
import { linkedEvent } from './shownEvents';

interface Listeners {
  onAdd: () => void;
  onDay: (day: string) => void;
  onEvent: (event: CalendarEvent) => void;
}

/** Follows the route's parameters: `add` opens a new event; `event` with `day` opens that one once its day is loaded. */
export function useCalendarLink(page: DatedPage | undefined, listeners: Listeners): void {
  const { add, event, day } = useParams<'add' | 'event' | 'day'>();
  const onAdd = useStable(listeners.onAdd);
  const onDay = useStable(listeners.onDay);
  const onEvent = useStable(listeners.onEvent);
  const waiting = useRef(false);

  useEffect(() => {
    if (add) onAdd();
  }, [add, onAdd]);

  useEffect(() => {
    waiting.current = !!event && !!day && ymdOk(day);
    if (day && waiting.current) onDay(day);
  }, [event, day, onDay]);

  useEffect(() => {
    if (!waiting.current || !event || !day || !page || day < page.from || day >= page.to) return;
    waiting.current = false;
    const found = linkedEvent(page.events, event, day);
    if (found) onEvent(found);
  }, [event, day, page, onEvent]);
}
