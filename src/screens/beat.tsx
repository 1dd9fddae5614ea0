import { FamilyScreen } from '@/features/timers/beat/FamilyScreen';
import { GrownUp } from '@/features/timers/beat/phone/GrownUp';
import { KidView } from '@/features/timers/beat/phone/KidView';
import { hasKidToken } from '@/foundation/server/api';
import { useMe } from '@/foundation/session/useMe';
import { useTheme } from '@/foundation/ui/theme';

export default function Beat() {
  useTheme();
  const { role } = useMe();
  if (role === 'grownup') return <GrownUp />;
  return role === 'device' || hasKidToken() ? <FamilyScreen /> : <KidView />;
}
