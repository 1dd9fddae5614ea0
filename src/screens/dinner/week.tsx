import { DinnerShell } from '@/features/dinner/kit/DinnerShell';
import { Waiting } from '@/features/dinner/kit/Waiting';
import { useWeek } from '@/features/dinner/week/calls';
import { WeekPage } from '@/features/dinner/week/WeekPage';
import { useLast } from '@/foundation/ui/hooks/useLast';
import { useTheme } from '@/foundation/ui/theme';

export default function Week() {
  useTheme();
  const { data, error, reload } = useWeek();
  // A turn that begins or ends loads afresh, and must not close what is open.
  const week = useLast(data);
  return (
    <DinnerShell>{week ? <WeekPage week={week} reload={reload} /> : <Waiting error={error} />}</DinnerShell>
  );
}
