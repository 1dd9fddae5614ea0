import { MyName } from '@/features/admin/personal/MyName';
import { MyPin } from '@/features/admin/personal/MyPin';
import { Notifications, type PushSwitch } from '@/features/admin/personal/Notifications';
import { PersonalScreen } from '@/features/admin/personal/PersonalScreen';
import { useMe } from '@/foundation/session/useMe';
import { useTheme } from '@/foundation/ui/theme';
import { appVersion } from '@/native/appVersion';
import {
  appPushOn,
  appPushSupported,
  disableAppPush,
  enableAppPush,
  NOT_IN_THIS_APP,
} from '@/shell/push/appPush';
import { sendTestPush as sendTest } from '@/shell/push/calls';
import { disablePush, enablePush, NOT_IN_THIS_BROWSER, pushOn, pushSupported } from '@/shell/push/webPush';

const IN_APP: PushSwitch = { isOn: appPushOn, turnOn: enableAppPush, turnOff: disableAppPush, sendTest };
const IN_BROWSER: PushSwitch = { isOn: pushOn, turnOn: enablePush, turnOff: disablePush, sendTest };

function pushHere(): PushSwitch | string {
  if (appPushSupported) return IN_APP;
  if (pushSupported) return IN_BROWSER;
  return appVersion()?.platform === 'ios' ? NOT_IN_THIS_APP : NOT_IN_THIS_BROWSER;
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
