import type { AppPush } from '@/native/appPush.types';
import { android } from './android';
import { simulatedPush } from './simulatedAndroid';

export const appPush: AppPush | null = android ? simulatedPush(android.push) : null;
