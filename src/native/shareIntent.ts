import { requireOptionalNativeModule } from 'expo';
import type { ShareIntentModule } from './shareIntent.types';

export const ShareIntent: ShareIntentModule | null =
  requireOptionalNativeModule<ShareIntentModule>('ShareIntent');
