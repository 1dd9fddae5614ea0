import type { AppPush } from './appPush.types';

export const appPush: AppPush | null = null;
