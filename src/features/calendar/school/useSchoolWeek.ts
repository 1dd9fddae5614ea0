import { useState } from 'react';
import { familyTz } from '@/foundation/clock/familyTime';
import { useLoad } from '@/foundation/ui/hooks/useLoad';
import { usePoll } from '@/foundation/ui/hooks/usePoll';
import { todayIn } from '../kit/todayIn';
import { loadWeek } from './calls';
import type { SchoolWeek } from './records';
import { firstMonday, mondayOf } from './week';

const RELOAD_MS = 1_800_000;

/** The week that is looked at. The last one stays while another is on its way, or could not be had. */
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
    /** After a failure this names the week that stayed, so its days are never taken for another's. */
    monday: (error && week?.days[0]?.day) || asked,
    waiting: !data && !error,
    show: (monday: string) => (monday === asked ? void reload() : choose(monday)),
  };
}
