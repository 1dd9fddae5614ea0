import { SmartHomeIn } from '@/features/smarthome/rooms/SmartHomeIn';
import { useMe } from '@/foundation/session/useMe';
import { NothingNow } from '@/foundation/ui/NothingNow';
import { Screen } from '@/foundation/ui/Screen';
import { useTheme } from '@/foundation/ui/theme';

export default function SmartHome() {
  useTheme();
  const me = useMe();
  if (me.features.smart_home) return <SmartHomeIn me={me} />;
  return (
    <Screen title="Smart home">
      <NothingNow emoji="🏠" words="Smart home isn’t switched on for this family." />
    </Screen>
  );
}
