import type { ShareIntentModule } from './shareIntent.types';

export const ShareIntent: ShareIntentModule | null = null;
