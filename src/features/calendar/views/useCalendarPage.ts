import { useDeferredValue, useEffect } from 'react';
import { useLast } from '@/foundation/ui/hooks/useLast';
import { useSwr } from '@/foundation/ui/hooks/useLoad';
import { usePoll } from '@/foundation/ui/hooks/usePoll';
import { calendarPath } from '../calls';
import type { CalendarPage } from '../records';
import { syncNow } from '../sync/calls';
import type { Range } from './ranges';

const RELOAD_MS = 600_000;

/** Loads the calendar for a range. The previous page stays until the new one arrives. */
export function useCalendarPage([from, to]: Range) {
  // A new view is painted first: a whole year's events take a while to read.
  const path = useDeferredValue(calendarPath(from, to));
  const { data, error, reload, fresh } = useSwr<CalendarPage>(path);
  const page = useLast(data);

  usePoll(reload, RELOAD_MS);
  useEffect(() => {
    syncNow()
      .then(({ changed }) => (changed ? reload() : undefined))
      .catch(() => {
        // A failed sync is harmless: the server also syncs by itself every few minutes.
      });
  }, [reload]);

  return { page, error, reload, fresh };
}
