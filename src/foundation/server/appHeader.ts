import { appVersion } from '@/native/appVersion';

/** The text of "x-orvo-app", such as "android/1.4.0+27"; empty when the version is unknown. */
export function appHeader(): string {
  const app = appVersion();
  if (!app) return '';
  return `${app.platform}/${app.version}${app.build ? `+${app.build}` : ''}`;
}
