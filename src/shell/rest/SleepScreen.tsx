import { useEffect } from 'react';
import type { MeRecord } from '@/foundation/session/records';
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
  const asleep = manual || (leftAlone && inSleep(me.sleep, zoneOf(me), at));
  return asleep && !ringing ? <Asleep me={me} at={at} /> : null;
}

function Asleep({ me, at }: { me: MeRecord; at: number }) {
  const glow = sunrise(at);
  useEffect(() => brightness.set(sleepBrightness(glow)), [glow]);
  useEffect(() => brightness.giveBack, []);

  return (
    <RestCover me={me} layer="sleep" glow={glow}>
      {glow > 0 && <DimTime at={at} zone={zoneOf(me)} glow={glow} />}
    </RestCover>
  );
}
