import { baseGet } from '@/foundation/server/api';
import type { LatestAnswer } from './records';

export const askLatest = () => baseGet<LatestAnswer>('/v1/app/latest');
