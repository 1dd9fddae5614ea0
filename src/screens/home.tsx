import { useMe } from '@/foundation/session/useMe';
import { Screen } from '@/foundation/ui/Screen';
import { useTheme } from '@/foundation/ui/theme';

export default function Home() {
  useTheme();
  return <Screen title={useMe().household.name} back={false} />;
}
