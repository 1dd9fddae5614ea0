import { SmartHomeIn } from '@/features/smarthome/rooms/SmartHomeIn';
import { useMe } from '@/foundation/session/useMe';
import { Screen } from '@/foundation/ui/Screen';
import { P } from '@/foundation/ui/text';
import { useTheme } from '@/foundation/ui/theme';

export default function SmartHome() {
  useTheme();
  const me = useMe();
  if (me.features.smart_home) return <SmartHomeIn me={me} />;
  return (
    <Screen title="Smart home">
      <P>Smart home isn’t switched on for this family.</P>
    </Screen>
  );
}
