import { nativeApplicationVersion, nativeBuildVersion } from 'expo-application';
import { Platform } from 'react-native';
import type { AppVersion } from './appVersion.types';

export function appVersion(): AppVersion | null {
  if (!nativeApplicationVersion) return null;
  return { version: nativeApplicationVersion, platform: Platform.OS, build: nativeBuildVersion ?? '' };
}
