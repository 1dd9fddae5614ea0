import { useEffect } from 'react';
import { router } from 'expo-router';
import type { TimerRecord } from '@/features/timers/engine/records';
import { onTimers } from '@/features/timers/engine/timers';
import { onSignOut, useSession } from '@/foundation/session/session';
import { registerServiceWorker, webPush } from '@/native/serviceWorker';
import { useSharedScreen } from '../useSharedScreen';
import { forgetAppPush, refreshAppPush, watchAppPush } from './appPush';
import { safePath } from './safePath';
import { syncTimerPushes } from './timerPushes';
import { checkPush, forgetPush } from './webPush';

function openTapped(url: unknown): void {
  const route = safePath(url);
  if (route) router.push(route);
}

function mirrorTimers(timers: readonly TimerRecord[]): void {
  syncTimerPushes(
    timers
      .filter(({ kind }) => kind === 'timer' || kind === 'focus')
      .map(({ id, name, end, paused, ringing, stopped }) => ({
        id,
        name,
        end,
        on: paused === null && !ringing && stopped === undefined,
      })),
  );
}

/** Draws nothing. Keeps push going on a person's own device: its token, its taps and its timers. */
export function PushWatch() {
  const { me } = useSession();
  const personId = useSharedScreen() ? undefined : me?.me?.id;
  const personal = !!personId;

  useEffect(() => {
    registerServiceWorker();
    void checkPush();
    return onSignOut(() => Promise.all([forgetAppPush(), forgetPush()]));
  }, []);

  useEffect(() => {
    if (personId) void refreshAppPush();
  }, [personId]);

  useEffect(() => {
    if (!personal) return;
    const watches = [watchAppPush(openTapped), webPush?.onTap(openTapped), onTimers(mirrorTimers)];
    return () => watches.forEach((stop) => stop?.());
  }, [personal]);

  return null;
}
