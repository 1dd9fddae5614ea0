import type { HaSupport } from '@/native/haSupport.types';

export const HA_SUPPORTED: HaSupport = true;
