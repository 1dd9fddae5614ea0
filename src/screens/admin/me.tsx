import { MyName } from '@/features/admin/personal/MyName';
import { MyPin } from '@/features/admin/personal/MyPin';
import { Notifications, type PushSwitch } from '@/features/admin/personal/Notifications';
import { PersonalScreen } from '@/features/admin/personal/PersonalScreen';
import { useMe } from '@/foundation/session/useMe';
import { useTheme } from '@/foundation/ui/theme';
import { appPushOn, appPushSupported, disableAppPush, enableAppPush } from '@/shell/push/appPush';
import { sendTestPush as sendTest } from '@/shell/push/calls';
import { disablePush, enablePush, pushOn, pushSupported } from '@/shell/push/webPush';

const IN_APP: PushSwitch = { isOn: appPushOn, turnOn: enableAppPush, turnOff: disableAppPush, sendTest };
const IN_BROWSER: PushSwitch = { isOn: pushOn, turnOn: enablePush, turnOff: disablePush, sendTest };

function pushHere(): PushSwitch | null {
  if (appPushSupported) return IN_APP;
  return pushSupported ? IN_BROWSER : null;
}

export default function AdminMe() {
  useTheme();
  const { me: person } = useMe();
  return (
    <PersonalScreen
      title="My PIN and notifications"
      refusal="Only grown-ups can change this."
      what="Your name, grown-up PIN and notifications"
    >
      {person && <MyName person={person} />}
      <MyPin />
      <Notifications push={pushHere()} />
    </PersonalScreen>
  );
}
