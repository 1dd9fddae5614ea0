import { CamerasIn } from '@/features/smarthome/cameras/CamerasIn';
import { useMe } from '@/foundation/session/useMe';
import { Screen } from '@/foundation/ui/Screen';
import { P } from '@/foundation/ui/text';
import { useTheme } from '@/foundation/ui/theme';

export default function Cameras() {
  useTheme();
  const me = useMe();
  if (me.features.cameras) return <CamerasIn me={me} />;
  return (
    <Screen title="Cameras">
      <P>Cameras isn’t switched on for this family.</P>
    </Screen>
  );
}
