import { basePost } from '@/foundation/server/api';
import type { ReportedSetup } from '@/kits/family/deviceRecords';

export const reportSetup = (setup: ReportedSetup) => basePost('/v1/devices/self/setup-status', setup);
