import { useEffect, useLayoutEffect } from 'react';
import { HelpButton } from '@/features/help/HelpButton';
import { forgetHa } from '@/features/smarthome/onDemand';
import { startSpeech } from '@/kits/speech/speech';
import { boot } from '@/foundation/boot';
import { loadDeviceLang } from '@/foundation/language/t';
import { onSignOut, SessionProvider } from '@/foundation/session/session';
import { HeaderEndView } from '@/foundation/ui/HeaderEnd';
import { SupportBanner } from '@/shell/chips/SupportBanner';
import { FrameLayer } from '@/shell/FrameLayer';
import { OrvoShell } from '@/shell/kiosk/OrvoShell';
import { PushWatch } from '@/shell/push/PushWatch';
import { ScreenStack } from '@/shell/root/ScreenStack';
import { Themed } from '@/shell/root/Themed';
import { AppUpdate } from '@/shell/updates/AppUpdate';

export default function Root() {
  // A layout effect runs before the effects below it, which make the first calls.
  useLayoutEffect(boot, []);
  useLayoutEffect(startSpeech, []);
  useLayoutEffect(() => onSignOut(forgetHa), []);
  useEffect(() => void loadDeviceLang(), []);

  return (
    <SessionProvider>
      <Themed>
        <OrvoShell>
          <HeaderEndView value={HelpButton}>
            <ScreenStack />
          </HeaderEndView>
          <SupportBanner />
          <AppUpdate />
          <PushWatch />
          <FrameLayer />
        </OrvoShell>
      </Themed>
    </SessionProvider>
  );
}
