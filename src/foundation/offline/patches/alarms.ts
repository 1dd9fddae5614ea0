import { byId, patchOf } from './patch';

interface Alarms {
  alarms?: { id: string; days: number; enabled: boolean }[];
}

/** An alarm that rings once is switched off when it has rung. */
export const markRung = patchOf<Alarms>('/v1/alarms', (answer, { id }) => {
  const alarm = byId(answer.alarms, id);
  if (alarm?.days === 0) alarm.enabled = false;
});
