import { useState } from 'react';
import { familyTz } from '@/foundation/clock/familyTime';
import { useLoad } from '@/foundation/ui/hooks/useLoad';
import { usePoll } from '@/foundation/ui/hooks/usePoll';
import { todayIn } from '../kit/todayIn';
import { loadWeek } from './calls';
import type { SchoolWeek } from './records';
import { firstMonday, mondayOf } from './week';

const RELOAD_MS = 1_800_000;

/** The week being shown. It stays while another week loads, or if that load fails. */
export function useSchoolWeek() {
  const [chosen, choose] = useState<string>();
  const [week, setWeek] = useState<SchoolWeek>();
  const asked = chosen ?? mondayOf(todayIn(familyTz()));
  const { data, error, reload } = useLoad(asked, () => loadWeek(asked));
  usePoll(reload, RELOAD_MS);

  // The first answer tells the server's today, and only that says which week to open on.
  if (data && !chosen) choose(firstMonday(data.today));
  else if (data && data !== week) setWeek(data);

  return {
    week,
    error,
    /** After a failed load this is the Monday of the week still on screen, so that the heading matches the days. */
    monday: (error && week?.days[0]?.day) || asked,
    waiting: !data && !error,
    show: (monday: string) => (monday === asked ? void reload() : choose(monday)),
  };
}
