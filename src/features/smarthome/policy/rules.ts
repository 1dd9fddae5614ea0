import type { MeRecord } from '@/foundation/session/records';
import type { HaItem, HaKind } from '../entities/records';
import { entityKey } from './entityKey';
import type { FamilyChoices, HaPolicy, Viewer } from './records';

const GROWNUP_KINDS: HaKind[] = ['lock', 'alarm', 'cover'];
const KID_KINDS: HaKind[] = ['light', 'switch', 'scene', 'media', 'climate'];

/**
 * Names that may open the house. It errs on the safe side ("gateway" counts); "front_lock" counts and "clock" does
 * not.
 */
const OPENS_THE_HOUSE = /garage|gate|door ?opener|(^|[^a-z0-9])lock($|[^a-z0-9])/i;

export function needsGrownup(item: HaItem): boolean {
  return GROWNUP_KINDS.includes(item.kind) || OPENS_THE_HOUSE.test(`${item.id} ${item.name}`);
}

/** Whether the item may be put on the kids' list at all. */
export function kidAllowable(item: HaItem): boolean {
  return KID_KINDS.includes(item.kind) && !needsGrownup(item);
}

export function viewerOf(me: Pick<MeRecord, 'role' | 'shared'>, policy?: HaPolicy | null): Viewer {
  if (policy?.who) return policy.who;
  if (me.role === 'grownup') return 'grownup';
  return me.shared ? 'screen' : 'kid';
}

type Lists = Pick<FamilyChoices, 'kidControls' | 'kidCameras' | 'screenCameras'>;

/** Without a policy only grown-ups may use or see anything. */
export function rules(householdId: string, viewer: Viewer, policy: Lists | null) {
  const listed = (keys: string[] | undefined, id: string) => !!keys?.includes(entityKey(householdId, id));
  const cameras = viewer === 'screen' ? policy?.screenCameras : policy?.kidCameras;
  return {
    canUse: (item: HaItem) =>
      viewer === 'grownup' || (kidAllowable(item) && listed(policy?.kidControls, item.id)),
    canSeeCamera: (entityId: string) => viewer === 'grownup' || listed(cameras, entityId),
  };
}
