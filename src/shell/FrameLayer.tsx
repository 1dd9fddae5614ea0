import { OfflineChip } from '@/foundation/offline/OfflineChip';
import { GrownupAsk } from '@/foundation/pins/GrownupAsk';
import { KidPinAsk } from '@/foundation/pins/KidPinAsk';
import { TurnChip } from '@/foundation/pins/TurnChip';
import { useTheme } from '@/foundation/ui/theme';

/** The app-wide overlays, mounted on every device for the whole run. `LAYERS` decides how they stack. */
export function FrameLayer() {
  useTheme();
  return (
    <>
      <TurnChip />
      <OfflineChip />
      <KidPinAsk />
      <GrownupAsk />
    </>
  );
}
