import { useEffect, useState, type ReactNode } from 'react';
import { usePathname } from 'expo-router';
import { useStore } from 'zustand';
import { useCooking } from '@/features/dinner/cooking/cookingNow';
import { loadLibrary, loadSharedPhotos } from '@/features/media/photos/calls';
import { createSaver } from '@/features/media/photos/slideshow/saver';
import { Slideshow } from '@/features/media/photos/slideshow/Slideshow';
import { held, idleMs, touched } from '@/foundation/session/idle';
import type { MeRecord } from '@/foundation/session/records';
import { usePoll } from '@/foundation/ui/hooks/usePoll';
import { Overlay } from '@/foundation/ui/overlay/Overlay';
import { isWatched } from '../loops/places';
import { useLockBeneath } from './restState';
import type { RestProps } from './useRestClock';

const READ_EVERY_MS = 600_000;
const TICK_MS = 15_000;

/** The family's photos over a kitchen screen that was left alone. Mount it only where photos are switched on. */
export function PhotoSaver({ me, ringing }: RestProps) {
  const [saver] = useState(() => createSaver({ loadLibrary, loadSharedPhotos, idleMs }));
  const { library, show } = useStore(saver.state);
  const cooking = !!useCooking(false)?.length;
  const watched = isWatched(usePathname());
  const blocked = ringing || cooking || watched;

  usePoll(saver.read, READ_EVERY_MS, { atOnce: true });
  // A race or a reading clock must stay in sight, though nobody touches the screen.
  usePoll(() => saver.tick(blocked || held()), TICK_MS);
  useEffect(() => {
    if (blocked) saver.holdOff();
  }, [blocked, saver]);

  function wake() {
    touched();
    saver.holdOff();
  }

  if (!library || !show) return null;
  return (
    <LockingCover me={me}>
      <Slideshow items={show} secs={library.settings.secs} fit={library.settings.fit} onTap={wake} />
    </LockingCover>
  );
}

function LockingCover({ me, children }: { me: MeRecord; children: ReactNode }) {
  useLockBeneath(me);
  return (
    <Overlay layer="screensaver" modal>
      {children}
    </Overlay>
  );
}
