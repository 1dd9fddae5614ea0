import Constants from 'expo-constants';
import type { AppVersion } from './appVersion.types';

export function appVersion(): AppVersion | null {
  const version = Constants.expoConfig?.version;
  return version ? { version, platform: 'web', build: '' } : null;
}
