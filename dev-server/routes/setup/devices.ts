import type { DeviceList, ReportedSetup, SetupAction } from '@/kits/family/deviceRecords';
import { iso } from '../../core/clock';
import { sendToScreens } from '../../core/commands';
import { needGrownup, needOwnPhone } from '../../core/guards';
import { find, needOneOf, refuse } from '../../core/refuse';
import { get, post } from '../../core/route';
import { perHousehold } from '../../core/state';
import { supportSessions } from '../admin/support';

/** What each frame last reported, by device id. */
export const setupsOf = perHousehold(() => new Map<string, ReportedSetup>());

export const deviceRoutes = [
  get('/v1/devices', (call): DeviceList => {
    const { world, household } = call;
    needGrownup(call);
    const devices = household.devices.map(({ id, name, kind, owner, lastSeen, revokedAt }) => ({
      id,
      name,
      kind,
      person: owner?.name ?? null,
      person_id: owner?.id ?? null,
      last_seen: lastSeen ? iso(lastSeen) : null,
      revoked_at: revokedAt ? iso(revokedAt) : null,
      setup: setupsOf(household).get(id),
    }));
    const support = supportSessions(world, household).flatMap(({ person, until }) =>
      person ? [{ name: person.name, until: iso(until) }] : [],
    );
    return support.length ? { devices, support } : { devices };
  }),

  post('/v1/devices/:id/revoke', (call) => {
    needGrownup(call);
    const lost = find(call.household.devices, call.params.id, 'device');
    lost.revokedAt ??= call.now;
    call.world.tokens.endAll(({ device }) => device === lost);
  }),

  post('/v1/devices/:id/remote-setup', (call) => {
    needOwnPhone(call);
    const frame = find(call.household.screens, call.params.id, 'screen');
    const { action } = call.body<{ action: SetupAction }>();
    needOneOf(action, ['open', 'close', 'release'], 'Choose open, close or release.');
    sendToScreens(call.household, 'setup', { action }, frame.id);
  }),

  post('/v1/devices/self/setup-status', ({ household, device, shared, body }) => {
    if (!device || !shared) refuse(403, 'Only kitchen screens report their setup.');
    const { owner = false, adb = null, until = null, clock } = body<ReportedSetup>();
    setupsOf(household).set(device.id, { owner, adb, until, clock });
  }),
];
