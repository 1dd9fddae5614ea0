import type { HaSupport } from './haSupport.types';

export const HA_SUPPORTED: HaSupport = false;
