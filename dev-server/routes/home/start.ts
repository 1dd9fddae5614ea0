/*
 * Tells a grown-up which setup steps are still open and whether to show them. The steps are worked
 * out afresh from the household's data, so undoing one opens it again. Only two things are stored:
 * who has hidden the list, and that the family has no kids.
 */
import type { StartRecord } from '@/features/home/start/records';
import { needOwnPhone } from '../../core/guards';
import { get, post, type Call } from '../../core/route';
import { perHousehold } from '../../core/state';
import { birthdaysPage } from '../calendar/birthdays';
import { weatherPrefsOf } from './places';

const startOf = perHousehold(() => ({ hiddenBy: new Set<string>(), noKids: false }));

function startRecord(call: Call): StartRecord {
  const { household } = call;
  const grownup = needOwnPhone(call);
  const { hiddenBy, noKids } = startOf(household);
  const steps = {
    pin: !!grownup.pin,
    place: !!weatherPrefsOf(household).place,
    kids: noKids || household.kids.length > 0,
    birthdays: !birthdaysPage(call).missing?.length,
  };
  // Hiding counts per person, so one grown-up's choice leaves the list up for another. Without it,
  // a single false step is enough to show the list.
  return { show: !hiddenBy.has(grownup.id) && Object.values(steps).includes(false), steps };
}

export const startRoutes = [
  get('/v1/start', startRecord),

  post('/v1/start/hide', (call) => {
    const { id } = needOwnPhone(call);
    const { hiddenBy } = startOf(call.household);
    if (call.body<{ hidden: boolean }>().hidden) hiddenBy.add(id);
    else hiddenBy.delete(id);
  }),

  post('/v1/start/no-kids', (call) => {
    needOwnPhone(call);
    // Anything but a real true switches the mark off again.
    startOf(call.household).noKids = call.body<{ on: boolean }>().on === true;
  }),
];
