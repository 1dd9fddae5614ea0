/*
 * Reads and saves a household's calendar settings, for grown-ups only. Saving changes the stored
 * object in place, and the sync overview reads `allowWrite` from that same object.
 */
import { REMIND_ALL_CHOICES, type CalendarSettings } from '@/features/calendar/settings/records';
import { needGrownup } from '../../core/guards';
import { needOneOf } from '../../core/refuse';
import { get, post } from '../../core/route';
import { perHousehold } from '../../core/state';

export const calendarSettingsOf = perHousehold((): CalendarSettings => ({ remindAll: 0, allowWrite: true }));

const REMINDERS = REMIND_ALL_CHOICES.map(([minutes]) => minutes);

export const calendarSettingsRoutes = [
  get('/v1/calendar/settings', (call) => {
    needGrownup(call);
    return calendarSettingsOf(call.household);
  }),

  post('/v1/calendar/settings', (call) => {
    needGrownup(call);
    const settings = calendarSettingsOf(call.household);
    // The body is laid over the saved settings, so sending only `allowWrite` keeps the present
    // reminder. Both merged values are then checked, whichever side they came from.
    const { remindAll, allowWrite } = { ...settings, ...call.body<CalendarSettings>() };
    settings.remindAll = needOneOf(remindAll, REMINDERS, 'Pick one of the reminder times.');
    settings.allowWrite = needOneOf(allowWrite, [true, false], 'Say yes or no.');
  }),
];
