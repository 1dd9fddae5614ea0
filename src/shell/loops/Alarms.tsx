import { useEffect } from 'react';
import { loadAlarms, reportRang } from '@/features/timers/alarms/calls';
import type { AlarmSetting } from '@/features/timers/alarms/records';
import { now } from '@/foundation/clock/clock';
import { ringAlarm } from '@/kits/timers/timers';
import { alarmLine, alarmName, startAlarmLoop } from './alarmLoop';

function ring(alarm: AlarmSetting) {
  // The engine's defaults apply to undefined, but not to a null from the server.
  const { volume, snoozeMin, sound } = alarm;
  ringAlarm(
    alarmName(alarm),
    volume ?? undefined,
    snoozeMin ?? undefined,
    alarmLine(alarm),
    'timers',
    sound || undefined,
  );
}

export function Alarms() {
  useEffect(() => startAlarmLoop({ now, loadAlarms, reportRang, ring }), []);
  return null;
}
