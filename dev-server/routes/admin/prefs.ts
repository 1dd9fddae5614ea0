import type { FamilyPrefs, WritablePrefs } from '@/features/admin/prefs/records';
import { needGrownup } from '../../core/guards';
import { needOneOf } from '../../core/refuse';
import { get, post } from '../../core/route';
import { weatherPrefsOf } from '../home/places';

export const prefsRoutes = [
  get('/v1/prefs', ({ household }): FamilyPrefs => {
    const { place, tempUnit } = weatherPrefsOf(household);
    const { name = '', latitude = null, longitude = null } = place ?? {};
    return { lang: household.settings.lang, tempUnit, place: name, latitude, longitude };
  }),

  post('/v1/prefs', (call) => {
    needGrownup(call);
    const { household } = call;
    const { lang, tempUnit } = call.body<WritablePrefs>();
    if (lang) household.settings.lang = needOneOf(lang, ['en', 'es'], 'Pick one of the languages.');
    if (tempUnit) weatherPrefsOf(household).tempUnit = needOneOf(tempUnit, ['F', 'C'], 'Pick °F or °C.');
  }),
];
