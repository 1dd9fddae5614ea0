import { basePost } from '@/foundation/server/api';
import type { ReportedSetup } from '@/setup/family/devices/records';

export const reportSetup = (setup: ReportedSetup) => basePost('/v1/devices/self/setup-status', setup);
