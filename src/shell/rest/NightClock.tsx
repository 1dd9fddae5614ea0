import { StyleSheet, Text } from 'react-native';
import { longDay } from '@/features/calendar/kit/dayNames';
import { ClockNote } from '@/foundation/clock/ClockNote';
import { familyNow } from '@/foundation/clock/familyNow';
import type { MeRecord } from '@/foundation/session/records';
import { zoneOf } from '@/foundation/session/zone';
import { useRingSounds } from '../screenUse';
import { isNightNow } from './night';
import { DimTime, RestCover } from './RestCover';
import { readableInk, sunrise } from './sunrise';
import { useRestClock } from './useRestClock';

/** A dim clock on a kitchen screen that is left alone during the household's night hours. */
export function NightClock({ me }: { me: MeRecord }) {
  const ringing = useRingSounds();
  const { at, leftAlone } = useRestClock();
  if (ringing || !leftAlone || !isNightNow(me)) return null;

  const zone = zoneOf(me);
  const glow = sunrise(at);
  return (
    <RestCover me={me} layer="nightClock" glow={glow}>
      <DimTime at={at} zone={zone} glow={glow} />
      <Text style={[s.date, { color: readableInk(glow).date }]}>{longDay(familyNow(zone, at).day)}</Text>
      <ClockNote size={22} />
    </RestCover>
  );
}

const s = StyleSheet.create({ date: { fontSize: 30, textAlign: 'center' } });
