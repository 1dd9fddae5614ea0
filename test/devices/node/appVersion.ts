import type { AppVersion } from '@/native/appVersion.types';

export const appVersion = (): AppVersion | null => ({ version: '1.0.0', platform: 'android', build: '1' });
