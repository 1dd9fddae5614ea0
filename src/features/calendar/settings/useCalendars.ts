import { useRef } from 'react';
import { messageOf } from '@/foundation/server/errors';
import { loadPeople } from '@/foundation/session/people';
import type { Person } from '@/foundation/session/records';
import { useAnswered } from '@/foundation/ui/hooks/useAnswered';
import { useLoad } from '@/foundation/ui/hooks/useLoad';
import { loadFeeds, loadSchoolCalendar, loadSettings } from './calls';
import type { CalendarFeed, CalendarSettings, SchoolCalendarInfo } from './records';

interface Calendars {
  feeds?: CalendarFeed[];
  settings?: CalendarSettings;
  school?: SchoolCalendarInfo;
  people?: Person[];
  problem?: string;
}

/** A step that fails ends the loading, and what came before it is still shown. */
async function loadCalendars(before: Calendars, withSchool: boolean): Promise<Calendars> {
  const loaded = { ...before, problem: '' };
  try {
    loaded.feeds = await loadFeeds();
    loaded.settings = await loadSettings();
    if (withSchool) {
      loaded.school = await loadSchoolCalendar();
      loaded.people = await loadPeople();
    }
  } catch (failure) {
    loaded.problem = messageOf(failure);
  }
  return loaded;
}

/** All that the calendar settings show. */
export function useCalendars(withSchool: boolean) {
  const last = useRef<Calendars>({});
  const loaded = useLoad(`calendars ${withSchool}`, async () => {
    last.current = await loadCalendars(last.current, withSchool);
    return last.current;
  });
  const { data, error, write } = loaded;
  return { ...data, error: error || data?.problem || '', answered: useAnswered(loaded), write };
}
