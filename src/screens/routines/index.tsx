import { FamilyScreen } from '@/features/timers/routines/FamilyScreen';
import { GrownUp } from '@/features/timers/routines/GrownUp';
import { KidView } from '@/features/timers/routines/KidView';
import { hasKidToken } from '@/foundation/server/api';
import { useMe } from '@/foundation/session/useMe';
import { useParams } from '@/foundation/ui/hooks/useParams';
import { useTheme } from '@/foundation/ui/theme';

export default function Routines() {
  useTheme();
  const { role } = useMe();
  const { approve } = useParams<'approve'>();
  if (role === 'grownup') return <GrownUp hotRunId={approve} />;
  return role === 'device' || hasKidToken() ? <FamilyScreen /> : <KidView />;
}
