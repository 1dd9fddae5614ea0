import { useEffect } from 'react';
import { zoneOf } from '@/foundation/session/zone';
import { brightness } from '@/native/brightness';
import { DimTime, RestCover } from './RestCover';
import { useManualSleep } from './restState';
import { inSleep } from './sleepWindows';
import { sleepBrightness, sunrise } from './sunrise';
import { useRestClock, type RestProps } from './useRestClock';

/** A dark screen during the household's sleep windows, or when somebody chose "Sleep now". */
export function SleepScreen({ me, ringing }: RestProps) {
  const { at, leftAlone } = useRestClock();
  const manual = useManualSleep();
  const zone = zoneOf(me);
  const asleep = manual || (leftAlone && inSleep(me.sleep, zone, at));
  return asleep && !ringing ? <Asleep at={at} zone={zone} /> : null;
}

function Asleep({ at, zone }: { at: number; zone: string }) {
  const glow = sunrise(at);
  useEffect(() => brightness.set(sleepBrightness(glow)), [glow]);
  useEffect(() => brightness.giveBack, []);

  return (
    <RestCover layer="sleep" glow={glow}>
      {glow > 0 && <DimTime at={at} zone={zone} glow={glow} />}
    </RestCover>
  );
}
