import { useLayoutEffect } from 'react';
import { useShareIn } from '@/features/dinner/recipes/shareIn/useShareIn';
import { HelpButton } from '@/features/help/HelpButton';
import { SessionProvider, useSession } from '@/foundation/session/session';
import { HeaderEndView } from '@/foundation/ui/HeaderEnd';
import { FrameLayer } from '@/shell/FrameLayer';
import { Guarded } from '@/shell/Guarded';
import { OrvoShell } from '@/shell/kiosk/OrvoShell';
import { PushWatch } from '@/shell/push/PushWatch';
import { ScreenStack } from '@/shell/root/ScreenStack';
import { startApp } from '@/shell/root/startApp';
import { Themed } from '@/shell/root/Themed';
import { AppUpdate } from '@/shell/updates/AppUpdate';

export default function Root() {
  // A layout effect runs before the effects below it, which make the first calls.
  useLayoutEffect(startApp, []);

  return (
    <SessionProvider>
      <Themed>
        <OrvoShell>
          <HeaderEndView value={HelpButton}>
            <ScreenStack />
          </HeaderEndView>
          <Guarded>
            <AppUpdate />
            <PushWatch />
            <ShareWatch />
            <FrameLayer />
          </Guarded>
        </OrvoShell>
      </Themed>
    </SessionProvider>
  );
}

function ShareWatch() {
  useShareIn(!!useSession().me);
  return null;
}
