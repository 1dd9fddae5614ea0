import { useEffect, useState, type ReactNode } from 'react';
import { router } from 'expo-router';
import { StatusBar } from 'expo-status-bar';
import { resumeOldOnStart } from '@/features/media/oldFrame/resumeOldOnStart';
import { useSession } from '@/foundation/session/session';
import { useUntakenBack } from '@/foundation/ui/hooks/useBack';
import type { BackSource } from '@/native/back.types';
import { onFingers } from '@/native/fingers';
import { keepAwake } from '@/native/keepAwake';
import { navigationBar } from '@/native/navigationBar';
import { Guarded } from '../Guarded';
import { useRemoteSetup } from '../remoteSetup/remoteSetup';
import { watchCornerHold } from './cornerHold';
import { keepBarHidden } from './hiddenBar';
import { CornerMenu } from './menu/CornerMenu';
import { useKioskFlag } from './useKioskFlag';

const KEEP_AWAKE_TAG = 'orvo-shell';

/** Wraps the app. A kitchen screen becomes a kiosk; on any other device it changes nothing. */
export function OrvoShell({ children }: { children: ReactNode }) {
  const { me } = useSession();
  const kiosk = useKioskFlag(me ? !!me.shared : undefined);
  const shared = !!me?.shared;
  useRemoteSetup(shared);
  useEffect(() => (shared ? resumeOldOnStart() : undefined), [shared]);
  return (
    <>
      {children}
      <Guarded>{kiosk && <Kiosk />}</Guarded>
    </>
  );
}

function Kiosk() {
  const [menuOpen, setMenuOpen] = useState(false);

  useEffect(() => keepAwake(KEEP_AWAKE_TAG), []);
  useEffect(() => (navigationBar ? keepBarHidden(navigationBar) : undefined), []);
  useEffect(() => watchCornerHold(onFingers, () => setMenuOpen(true)), []);
  useUntakenBack(backWithinApp);

  function closeMenu() {
    setMenuOpen(false);
    navigationBar?.setHidden(true);
  }

  return (
    <>
      <StatusBar hidden />
      {menuOpen && <CornerMenu onClose={closeMenu} />}
    </>
  );
}

/** The hardware button is always taken, so that it never leaves the app. */
function backWithinApp(source: BackSource): boolean {
  if (source !== 'button') return false;
  if (router.canGoBack()) router.back();
  return true;
}
