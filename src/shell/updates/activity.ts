import { now } from '@/foundation/clock/clock';
import { familyHour } from '@/foundation/clock/familyTime';
import { idleMs } from '@/foundation/session/idle';
import { running } from '@/kits/timers/timers';
import type { Activity } from './policy';

export const activity: Activity = { now, idleMs, running, familyHour: () => familyHour(now()) };
