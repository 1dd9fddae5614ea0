import { DinnerShell } from '@/features/dinner/kit/DinnerShell';
import { Waiting } from '@/features/dinner/kit/Waiting';
import { useWeek } from '@/features/dinner/week/calls';
import { WeekPage } from '@/features/dinner/week/WeekPage';
import { useTheme } from '@/foundation/ui/theme';

export default function Week() {
  useTheme();
  const { data: week, error, reload } = useWeek();
  return (
    <DinnerShell>{week ? <WeekPage week={week} reload={reload} /> : <Waiting error={error} />}</DinnerShell>
  );
}
