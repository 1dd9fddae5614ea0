import {
  ROUTINE_KEYS,
  type RoutineSettings,
  type RoutineSetup,
  type RoutineStep,
} from '@/features/timers/routines/records';
import { ALARM_SOUND_KEYS } from '@/kits/speech/soundNames';
import { drop } from '../../../core/bin';
import { needGrownup } from '../../../core/guards';
import type { Household } from '../../../core/household';
import { newId } from '../../../core/ids';
import { find, needOneOf, needText, needTime, refuse } from '../../../core/refuse';
import { get, post, put, type Call } from '../../../core/route';
import { needWhole } from '../../bank/checks';
import { replan } from './runs';
import { racersOf, setupOf } from './setup';

function editorsSetup(call: Call) {
  needGrownup(call);
  return setupOf(call.household);
}

function answerFor(call: Call): RoutineSetup {
  const { household } = call;
  const racing = racersOf(household).map(({ id }) => id);
  return {
    ...editorsSetup(call),
    kids: household.kids.map(({ id, name, color }) => ({ id, name, color, racing: racing.includes(id) })),
    screens: household.screens.map(({ id, name }) => ({ id, name })),
    wakeSounds: ALARM_SOUND_KEYS,
  };
}

function check(household: Household, settings: RoutineSettings): void {
  for (const time of [settings.eveningAt, settings.morningAt, settings.morningBy]) needTime(time);
  if (settings.morningBy <= settings.morningAt) refuse(400, '“Ready by” must come after waking up.');
  for (const days of [settings.eveningDays, settings.morningDays]) needWhole(days, 0, 127, 'The days');
  for (const amount of [settings.winTokens, settings.finishTokens, settings.bestTokens]) {
    needWhole(amount, 0, 20, 'The amount');
  }
  needWhole(settings.eveningLead, 5, 90, 'The minutes');
  needWhole(settings.showerMin, 0, 30, 'The minutes');
  needOneOf(settings.wakeSound, ALARM_SOUND_KEYS, 'Pick one of the sounds.');
  for (const id of settings.racers) find(household.kids, id, 'kid');
  for (const id of settings.upstairs) find(household.devices, id, 'screen');
}

export const routineSettingsRoutes = [
  get('/v1/routines/settings', answerFor),

  put('/v1/routines/settings', (call) => {
    const { settings } = editorsSetup(call);
    const change = call.body<RoutineSettings>();
    check(call.household, { ...settings, ...change });
    Object.assign(settings, change);
    for (const routine of ROUTINE_KEYS) {
      if (Object.keys(change).some((key) => key.startsWith(routine))) replan(call.household, routine);
    }
    return answerFor(call);
  }),

  post('/v1/routines/steps', (call) => {
    const { steps } = editorsSetup(call);
    const { id, routine, phase, title, emoji, people, wetOnly } = call.body<RoutineStep>();
    const step = {
      routine: needOneOf(routine, ROUTINE_KEYS, 'Pick a list.'),
      phase: needOneOf(phase, ['down', 'up'], 'Pick a list.'),
      title: needText(title, 'Say what the step is.'),
      emoji: emoji ?? '',
      people: people?.map((kidId) => find(call.household.kids, kidId, 'kid').id) ?? null,
      wetOnly: wetOnly === true,
    };
    if (id) Object.assign(find(steps, id, 'step'), step);
    else steps.push({ id: newId('step'), ...step });
  }),

  post('/v1/routines/steps/:id/remove', (call) => {
    const { steps } = editorsSetup(call);
    drop(steps, find(steps, call.params.id, 'step'));
  }),
];
