import type { OrvoDeviceModule } from './orvoDevice.types';

export const OrvoDevice: OrvoDeviceModule | null = null;
