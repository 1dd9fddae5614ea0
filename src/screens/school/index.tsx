import { useState } from 'react';
import { router } from 'expo-router';
import { ComingUp } from '@/features/calendar/school/ComingUp';
import { DaySheet } from '@/features/calendar/school/DaySheet';
import { PrintedMenu, type MenuShown } from '@/features/calendar/school/PrintedMenu';
import type { SchoolDay } from '@/features/calendar/school/records';
import { TodayCard } from '@/features/calendar/school/TodayCard';
import { useSchoolWeek } from '@/features/calendar/school/useSchoolWeek';
import { WeekDays } from '@/features/calendar/school/WeekDays';
import { useMe } from '@/foundation/session/useMe';
import { Card } from '@/foundation/ui/layout';
import { PageNotLoaded } from '@/foundation/ui/NotLoaded';
import { HeaderBtn, Screen } from '@/foundation/ui/Screen';
import { Err, H, P } from '@/foundation/ui/text';
import { useTheme } from '@/foundation/ui/theme';

export default function School() {
  useTheme();
  const grownup = useMe().role === 'grownup';
  const { week, error, monday, waiting, show } = useSchoolWeek();
  const [day, setDay] = useState<SchoolDay>();
  const [printed, setPrinted] = useState<MenuShown>();

  function showPrinted(menu: MenuShown) {
    setDay(undefined);
    setPrinted(menu);
  }

  return (
    <Screen
      title="School"
      wide
      right={grownup && <HeaderBtn label="⚙ Set up" onPress={() => router.push('/school/settings')} />}
    >
      {week ? <Err msg={error} /> : <PageNotLoaded error={error} />}
      {week && !week.ready && (
        <Card>
          <H>No school calendar yet</H>
          <P muted>
            {grownup
              ? 'Pick your school district and menus under ⚙ Set up. The menus and days off then come in by themselves every morning.'
              : 'A grown-up can set this up.'}
          </P>
        </Card>
      )}
      {week?.ready && (
        <>
          <TodayCard week={week} onOpen={setDay} />
          {week.kids.length === 0 && (
            <Card>
              <P>
                {grownup
                  ? 'Pick who eats which school menu under ⚙ Set up.'
                  : 'No menus picked yet. A grown-up can choose them.'}
              </P>
            </Card>
          )}
          <WeekDays week={week} monday={monday} waiting={waiting} onShow={show} onOpen={setDay} />
          <ComingUp week={week} />
          <P muted>
            From the school district’s calendar and menus
            {!!week.updated && `\u00a0· updated ${week.updated.replace('T', ' ')}`}. Menus can change.
          </P>
          {day && <DaySheet day={day} week={week} onMenu={showPrinted} onClose={() => setDay(undefined)} />}
        </>
      )}
      {printed && <PrintedMenu {...printed} onClose={() => setPrinted(undefined)} />}
    </Screen>
  );
}
