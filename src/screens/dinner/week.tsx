import { DinnerShell } from '@/features/dinner/kit/DinnerShell';
import { Waiting } from '@/features/dinner/kit/Waiting';
import { useWeek } from '@/features/dinner/week/calls';
import { WeekPage } from '@/features/dinner/week/WeekPage';
import { useLast } from '@/foundation/ui/hooks/useLast';
import { useTheme } from '@/foundation/ui/theme';

export default function Week() {
  useTheme();
  const { data, error, reload } = useWeek();
  // The start or end of a turn reloads the data. Keep the old data so that open sheets stay open.
  const week = useLast(data);
  return (
    <DinnerShell>{week ? <WeekPage week={week} reload={reload} /> : <Waiting error={error} />}</DinnerShell>
  );
}
