import { now } from '@/foundation/clock/clock';
import { familyHour } from '@/foundation/clock/familyTime';
import { idleMs } from '@/foundation/session/idle';
import { inUse } from '../screenUse';
import type { Activity } from './policy';

export const activity: Activity = { now, idleMs, inUse, familyHour: () => familyHour(now()) };
