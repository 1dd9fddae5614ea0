import type { AlarmBody, AlarmList, AlarmSetting } from '@/features/timers/alarms/records';
import { ALARM_SOUND_KEYS } from '@/kits/speech/soundNames';
import type { NightMode } from '@/foundation/session/records';
import { drop } from '../../core/bin';
import { needGrownup } from '../../core/guards';
import { newId } from '../../core/ids';
import { find, needNumber, needOneOf, needTime } from '../../core/refuse';
import { del, get, post, put, type Call } from '../../core/route';
import { perHousehold } from '../../core/state';

/** The samples are switched off, or they would ring into whatever else is being tried at that hour. */
export const alarmsOf = perHousehold((household): AlarmSetting[] =>
  household.isDemo
    ? [
        {
          id: 'school',
          enabled: false,
          at: '06:45',
          days: 31,
          label: 'School',
          volume: 2,
          snoozeMin: 9,
          sound: 'birds',
        },
        {
          id: 'soccer',
          enabled: false,
          at: '08:30',
          days: 32,
          label: 'Soccer',
          volume: 3,
          snoozeMin: 5,
          sound: 'rise',
        },
        { id: 'nap', enabled: false, at: '14:30', days: 0 },
      ]
    : [],
);

function alarmFrom(call: Call): AlarmBody {
  needGrownup(call);
  const { enabled, at, days, label, volume, snoozeMin, sound } = call.body<AlarmBody>();
  return {
    enabled: enabled !== false,
    at: needTime(at),
    days: needNumber(days, 0, 127, 'Pick the days it rings on.'),
    label: String(label ?? ''),
    volume: needOneOf(volume, [1, 2, 3], 'Pick how loud it rings.'),
    snoozeMin: needNumber(snoozeMin, 1, 60, 'A snooze is 1 to 60 minutes.'),
    sound: sound ? needOneOf(sound, ALARM_SOUND_KEYS, 'Pick one of the sounds.') : undefined,
  };
}

const alarmOf = ({ household, params }: Call<'id'>) => find(alarmsOf(household), params.id, 'alarm');

export const alarmRoutes = [
  get('/v1/alarms', ({ household }): AlarmList => {
    const { night, tz } = household.settings;
    return { alarms: [...alarmsOf(household)].sort((a, b) => a.at.localeCompare(b.at)), night, tz };
  }),

  post('/v1/alarms', (call) => {
    const id = newId('alarm');
    alarmsOf(call.household).push({ id, ...alarmFrom(call) });
    return { id };
  }),

  put('/v1/alarms/night', (call) => {
    needGrownup(call);
    const { on, from, to } = call.body<NightMode>();
    call.household.settings.night = { on: !!on, from: needTime(from), to: needTime(to) };
  }),

  put('/v1/alarms/:id', (call) => void Object.assign(alarmOf(call), alarmFrom(call))),

  del('/v1/alarms/:id', (call) => {
    needGrownup(call);
    const alarms = alarmsOf(call.household);
    drop(alarms, alarmOf(call));
  }),

  post('/v1/alarms/:id/rang', (call) => {
    const alarm = alarmOf(call);
    if (!alarm.days) alarm.enabled = false;
  }),
];
