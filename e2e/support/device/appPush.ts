import type { AppPush } from '@/native/appPush.types';
import { simulatedPush } from './simulatedAndroid';

export const appPush: AppPush | null = globalThis.pretendAndroid ? simulatedPush(globalThis.pretendAndroid.push) : null;
