import { HUE } from '@/foundation/ui/colors';
import { appPush } from '@/native/appPush';
import type { AppPush, PushChannel, PushTap } from '@/native/appPush.types';
import { secureStore } from '@/native/secureStore';
import { loadPushKey, registerToken, unregisterToken } from './calls';
import { setTimersPush } from './timerPushes';

const TOKEN_KEY = 'orvo.push.app';
const LONGEST_NAME = 60;

const CHANNEL: PushChannel = {
  id: 'orvo',
  name: 'Hobri',
  vibrationPattern: [0, 250, 200, 250],
  lightColor: HUE.tomato,
};

/** Background failures are not shown. The next start registers again. */
const ignore = () => undefined;

export const appPushSupported = appPush !== null;

const storedToken = async () => (appPush ? secureStore.get(TOKEN_KEY).catch(() => null) : null);

export async function appPushOn(): Promise<boolean> {
  return !!(await storedToken());
}

async function register(push: AppPush, token: string): Promise<void> {
  const deviceName = push.deviceName()?.slice(0, LONGEST_NAME) || 'Android phone';
  await registerToken({ token, platform: 'android', deviceName });
}

/** Registers a token in place of the stored one, unless push was turned off meanwhile. */
async function renew(push: AppPush, token: string): Promise<void> {
  await register(push, token);
  const stored = await storedToken();
  if (stored && stored !== token) await secureStore.set(TOKEN_KEY, token);
}

async function mayNotify(push: AppPush): Promise<boolean> {
  const { granted, canAskAgain } = await push.permission();
  return granted || (canAskAgain && (await push.askPermission()).granted);
}

/** Returns null when done, else the text to show. A server failure is thrown. */
export async function enableAppPush(): Promise<string | null> {
  if (!appPush)
    return 'This copy of Hobri can’t do notifications yet. Update Hobri when “Update ready” shows, then try again.';
  if ((await loadPushKey()).native !== true)
    return 'Notifications in the app aren’t set up on this server yet.';
  // Android asks for the permission only once a channel exists.
  await appPush.makeChannel(CHANNEL);
  if (!(await mayNotify(appPush)))
    return 'Notifications are off for Hobri in Android’s settings: Settings → Apps → Hobri → Notifications.';

  const token = await appPush.token().catch(() => null);
  if (!token)
    return 'This copy of Hobri was built without notifications. They come with the next app update.';
  await register(appPush, token);
  await secureStore.set(TOKEN_KEY, token);
  setTimersPush(true);
  return null;
}

export async function disableAppPush(): Promise<void> {
  const token = await storedToken();
  if (token) await unregisterToken(token).catch(ignore);
  await forgetAppPush();
}

export async function forgetAppPush(): Promise<void> {
  if (!appPush) return;
  await secureStore.remove(TOKEN_KEY).catch(ignore);
  setTimersPush(false);
}

/** Registers the phone's current token again, where push is on. */
export async function refreshAppPush(): Promise<void> {
  if (!appPush || !(await appPushOn())) return;
  setTimersPush(true);
  try {
    if (!(await appPush.permission()).granted) return;
    await appPush.makeChannel(CHANNEL);
    await renew(appPush, await appPush.token());
  } catch {
    // If this fails, the stored token goes on working.
  }
}

/** Hands on the `url` of each tapped notification, and follows the phone's token, until stopped. */
export function watchAppPush(open: (url: unknown) => void): () => void {
  const push = appPush;
  if (!push) return () => {};
  // The tap that opened the app can come both as the last tap and as an event.
  const handled = new Set<string>();

  const tapped = (tap: PushTap | null) => {
    const key = `${tap?.id}|${tap?.date}`;
    if (!tap?.isDefault || handled.has(key)) return;
    handled.add(key);
    push.clearLastTap().catch(ignore);
    open(tap.url);
  };

  push.showInFront();
  push.lastTap().then(tapped).catch(ignore);
  const stopTaps = push.onTap(tapped);
  const stopTokens = push.onToken(async (token) => {
    if (await appPushOn()) await renew(push, token).catch(ignore);
  });
  return () => {
    stopTaps();
    stopTokens();
  };
}
