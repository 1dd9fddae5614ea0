import { Screen } from '@/foundation/ui/Screen';
import { useTheme } from '@/foundation/ui/theme';
import {
  AndroidSettings,
  EasyWay,
  FrameNotFound,
  GoodToKnow,
  InstallByBrowser,
} from '@/setup/frame/manualCards';

export default function FrameManual() {
  useTheme();
  return (
    <Screen title="Set up a frame by hand">
      <EasyWay />
      <InstallByBrowser />
      <AndroidSettings />
      <FrameNotFound />
      <GoodToKnow />
    </Screen>
  );
}
