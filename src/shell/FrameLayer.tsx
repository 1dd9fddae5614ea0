import { DoorbellLayer } from '@/features/smarthome/doorbell/DoorbellLayer';
import { OfflineChip } from '@/foundation/offline/OfflineChip';
import { GrownupAsk } from '@/foundation/pins/GrownupAsk';
import { KidPinAsk } from '@/foundation/pins/KidPinAsk';
import { TurnChip } from '@/foundation/pins/TurnChip';
import { useSession } from '@/foundation/session/session';
import { useTheme } from '@/foundation/ui/theme';
import { BroadcastLayer } from './broadcasts/BroadcastLayer';
import { usePhoneBroadcasts } from './broadcasts/broadcasts';
import { LocalAlerts } from './broadcasts/LocalAlerts';
import { UpdateSpot } from './updates/UpdateSpot';
import { useSharedScreen } from './useSharedScreen';

/** The app-wide overlays, mounted on every device for the whole run. `LAYERS` decides how they stack. */
export function FrameLayer() {
  useTheme();
  const { me } = useSession();
  const shared = useSharedScreen();
  usePhoneBroadcasts(!!me?.me && !shared && !me.support);
  return (
    <>
      <TurnChip />
      <OfflineChip />
      <UpdateSpot />
      <BroadcastLayer shared={shared} householdId={me?.household.id} />
      {me && shared && <LocalAlerts householdId={me.household.id} />}
      <KidPinAsk />
      <GrownupAsk />
      {me && <DoorbellLayer me={me} shared={shared} />}
    </>
  );
}
