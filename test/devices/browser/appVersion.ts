import type { AppVersion } from '@/native/appVersion.types';
import { appVersion as inBrowser } from '@/native/appVersion.web';
import { android } from './android';

export function appVersion(): AppVersion | null {
  return android ? { version: '1.0.0', platform: 'android', build: String(android.build) } : inBrowser();
}
