import { CamerasIn } from '@/features/smarthome/cameras/CamerasIn';
import { useMe } from '@/foundation/session/useMe';
import { NothingNow } from '@/foundation/ui/NothingNow';
import { Screen } from '@/foundation/ui/Screen';
import { useTheme } from '@/foundation/ui/theme';

export default function Cameras() {
  useTheme();
  const me = useMe();
  if (me.features.cameras) return <CamerasIn me={me} />;
  return (
    <Screen title="Cameras">
      <NothingNow emoji="📷" words="Cameras isn’t switched on for this family." />
    </Screen>
  );
}
