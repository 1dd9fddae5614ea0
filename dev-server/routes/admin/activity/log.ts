import type { AuditAction, AuditRow } from '@/features/admin/audit/records';
import { HOUR } from '../../../core/clock';
import { needGrownup } from '../../../core/guards';
import type { Household } from '../../../core/household';
import { pageBefore } from '../../../core/pages';
import { get } from '../../../core/route';
import { perHousehold } from '../../../core/state';
import type { Grant } from '../../../core/tokens';
import { DAD, KITCHEN, MOM, NORA, THEO } from '../../../demo';

type Detail = AuditRow['detail'];

const SAMPLE: [hoursAgo: number, AuditAction, who: string | null, Detail?][] = [
  [120.2, 'device_paired', KITCHEN.name],
  [98.6, 'connector_allowed', DAD.name, { client: 'Claude' }],
  [75.1, 'assistant_settings', MOM.name],
  [60.4, 'school_sync', null],
  [52.8, 'list_add', DAD.name, { name: 'Camping trip' }],
  [27.4, 'adjust', MOM.name, { amount: 5 }],
  [22.3, 'kid_login', THEO.name],
  [11, 'connector_write', DAD.name, { client: 'Claude', tool: 'add_to_list' }],
  [7.7, 'list_item_add', NORA.name, { name: 'Popcorn for movie night' }],
  [2.1, 'login', MOM.name],
];

const activityOf = perHousehold((household): AuditRow[] =>
  (household.isDemo ? SAMPLE : []).map(([hoursAgo, action, who, detail], id) => {
    return { id, action, who, detail, at: household.now() - hoursAgo * HOUR };
  }),
);

/** The name that a caller's changes go by. */
export function signature({ person, device, kind }: Grant): string {
  const name = person?.name ?? device?.name ?? '';
  return kind === 'support' ? `${name} (helping)` : name;
}

/** For what `ACTIONS` can't tell from a route alone, such as a change made to another household. */
export function logActivity(household: Household, action: AuditAction, who: string, detail?: Detail): void {
  const rows = activityOf(household);
  rows.push({ id: rows.length, action, who, detail, at: household.now() });
}

export const activityRoutes = [
  get('/v1/admin/audit', (call) => {
    needGrownup(call);
    return pageBefore(activityOf(call.household), call.query.before);
  }),
];
