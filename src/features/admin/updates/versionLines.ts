import type { AppVersion } from '@/native/appVersion.types';

/** The newest Android package. */
export interface Release {
  versionCode: number;
  versionName: string;
}

const KINDS: Record<string, string> = { web: 'web app', android: 'Android app' };

export function versionLine(app: AppVersion | null): string {
  if (!app) return 'Hobri Android app (the version number couldn’t be read just now)';
  const build = app.build ? `, build ${app.build}` : '';
  return `Hobri ${app.version} (${KINDS[app.platform] ?? 'iPhone app'}${build})`;
}

/** The result of "Check now". Only the Android app can be out of date, judging by its build number. */
export function checkLine(app: AppVersion | null, release: Release | null): string {
  const android = app?.platform === 'android';
  const build = Number(app?.build);
  if (!release || !app || (android && !build)) return 'Couldn’t check just now. Try again later.';
  return android && release.versionCode > build
    ? `Hobri ${release.versionName} is ready. Restart the app to see the Update card.`
    : 'This is the newest app.';
}
