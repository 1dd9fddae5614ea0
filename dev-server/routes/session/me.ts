import type { MeRecord } from '@/foundation/session/records';
import { iso } from '../../core/clock';
import { RULED_AREAS } from '../../core/guards';
import { get, openGet, type Call } from '../../core/route';
import { whyNotAsk } from '../assistant/state';

function meRecord(call: Call): MeRecord {
  const { household, person, role, shared, grant } = call;
  const { name, tz, features, dark, bigText, lang, pinRules } = household.settings;
  const { night, kidLock, screenLock, sleep, hidden } = household.settings;
  const until = iso(grant.until);
  return {
    role,
    shared,
    me: person ? { id: person.id, name: person.name, shareName: person.shareName ?? null } : null,
    household: { id: household.id, name, tz },
    features,
    display: { dark, bigText },
    prefs: { lang },
    turn: grant.kind === 'turn' ? { until } : null,
    support: grant.kind === 'support' && person ? { name: person.name, until } : null,
    staff: !!person?.staff && grant.kind === 'device',
    noPin: grant.proven
      ? null
      : { hasPin: !!person?.pin, areas: RULED_AREAS.filter((area) => pinRules[area]) },
    night,
    kidLock,
    screenLock,
    sleep,
    hidden,
    askOrvo: !whyNotAsk(call),
  };
}

export const meRoutes = [get('/v1/me', meRecord), openGet('/v1/health', () => ({ ok: true }))];
