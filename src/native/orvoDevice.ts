import { requireOptionalNativeModule } from 'expo';
import type { OrvoDeviceModule } from './orvoDevice.types';

export const OrvoDevice: OrvoDeviceModule | null =
  requireOptionalNativeModule<OrvoDeviceModule>('OrvoDevice');
