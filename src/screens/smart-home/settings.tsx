import { Gate } from '@/features/smarthome/settings/Gate';
import { useMe } from '@/foundation/session/useMe';
import { useParams } from '@/foundation/ui/hooks/useParams';
import { NothingNow } from '@/foundation/ui/NothingNow';
import { Screen } from '@/foundation/ui/Screen';
import { useTheme } from '@/foundation/ui/theme';
import { HA_SUPPORTED } from '@/native/haSupport';

export default function SmartHomeSettings() {
  useTheme();
  const me = useMe();
  const { signedIn } = useParams<'signedIn'>();
  const switchedOn = me.features.smart_home || me.features.cameras;
  if (switchedOn && HA_SUPPORTED) return <Gate me={me} signedIn={!!signedIn} />;
  return (
    <Screen title="Smart home settings">
      <NothingNow
        emoji="🏠"
        words={
          switchedOn
            ? 'Set up Smart home in the Hobri app on a phone or the kitchen screen. A web browser can’t keep Home Assistant’s key safe.'
            : 'Smart home and Cameras aren’t switched on for this family.'
        }
      />
    </Screen>
  );
}
