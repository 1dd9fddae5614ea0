import { useEffect, useState } from 'react';
import { useSwr } from '@/foundation/ui/hooks/useLoad';
import { usePoll } from '@/foundation/ui/hooks/usePoll';
import { calendarPath } from '../calls';
import type { CalendarPage } from '../records';
import { syncNow } from '../sync/calls';
import type { Range } from './ranges';

const RELOAD_MS = 600_000;

/** The calendar of a range. The page in hand stays until there is one for the new range; late answers are dropped. */
export function useCalendarPage([from, to]: Range) {
  const { data, error, reload } = useSwr<CalendarPage>(calendarPath(from, to));
  const [inHand, setInHand] = useState(data);
  if (data && data !== inHand) setInHand(data);

  usePoll(reload, RELOAD_MS);
  useEffect(() => {
    syncNow()
      .then(({ changed }) => (changed ? reload() : undefined))
      .catch(() => {
        // The server also syncs by itself every few minutes.
      });
  }, [reload]);

  return { page: data ?? inHand, error, reload };
}
