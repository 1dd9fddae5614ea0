import { DoorbellLayer } from '@/features/smarthome/doorbell/DoorbellLayer';
import { OfflineChip } from '@/foundation/offline/OfflineChip';
import { GrownupAsk } from '@/foundation/pins/GrownupAsk';
import { KidPinAsk } from '@/foundation/pins/KidPinAsk';
import { TurnChip } from '@/foundation/pins/TurnChip';
import { useSession } from '@/foundation/session/session';
import { useTheme } from '@/foundation/ui/theme';
import { useSharedScreen } from './useSharedScreen';

/** The app-wide overlays, mounted on every device for the whole run. `LAYERS` decides how they stack. */
export function FrameLayer() {
  useTheme();
  const { me } = useSession();
  const shared = useSharedScreen();
  return (
    <>
      <TurnChip />
      <OfflineChip />
      <KidPinAsk />
      <GrownupAsk />
      {me && <DoorbellLayer me={me} shared={shared} />}
    </>
  );
}
