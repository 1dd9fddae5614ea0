import { HUE } from '@/foundation/ui/colors';
import { appPush } from '@/native/appPush';
import type { AppPush, PushChannel, PushTap } from '@/native/appPush.types';
import { secureStore } from '@/native/secureStore';
import { workQueue } from '@/native/workQueue';
import { loadPushKey, registerToken, unheard, unregisterToken } from './calls';
import { setTimersPush } from './timerPushes';

const TOKEN_KEY = 'orvo.push.app';
/** Holds the token that was turned off, until neither the phone nor the server uses it any more. */
const OFF_KEY = 'orvo.push.off';
/** Holds the newest taps. Android starts an app that it had closed as it did before, and so reports an old one again. */
const TAPS_KEY = 'orvo.push.taps';
const KEPT_TAPS = 10;
const LONGEST_NAME = 60;

const CHANNEL: PushChannel = {
  id: 'orvo',
  name: 'Hobri',
  vibrationPattern: [0, 250, 200, 250],
  lightColor: HUE.tomato,
};

/** A token that is being given up must neither be handed out again nor registered late. */
const inOrder = workQueue();

/** Background failures are not shown. The next start registers again. */
const ignore = () => undefined;

export const appPushSupported = appPush !== null;
export const NOT_IN_THIS_APP = 'In the app, notifications come to Android phones only.';

const stored = async (key: string) => (appPush ? secureStore.get(key).catch(() => null) : null);
const mayShow = (push: AppPush) =>
  push.permission().then(
    ({ granted }) => granted,
    () => false,
  );

/** False also once Android's settings allow no notifications any more. */
export async function appPushOn(): Promise<boolean> {
  return !!appPush && !!(await stored(TOKEN_KEY)) && mayShow(appPush);
}

/** Android's settings can also turn notifications off, and on again, while the app waits. */
export async function checkAppPush(): Promise<void> {
  setTimersPush(await appPushOn());
}

async function register(push: AppPush, token: string): Promise<void> {
  const deviceName = push.deviceName()?.slice(0, LONGEST_NAME) || 'Android phone';
  await registerToken({ token, platform: 'android', deviceName });
}

/** Registers a token in place of the stored one, unless push was turned off meanwhile. */
const renew = (push: AppPush, handedOut?: string) =>
  inOrder(async () => {
    // Android hands a token out whenever it is asked for one, so most are known.
    if (handedOut === (await stored(TOKEN_KEY)) || !(await appPushOn())) return;
    const token = handedOut ?? (await push.token());
    await register(push, token);
    const known = await stored(TOKEN_KEY);
    if (known && known !== token) await secureStore.set(TOKEN_KEY, token);
  });

async function mayNotify(push: AppPush): Promise<boolean> {
  const { granted, canAskAgain } = await push.permission();
  return granted || (canAskAgain && (await push.askPermission()).granted);
}

/** Returns null when done, else the text to show. A server failure is thrown. */
export async function enableAppPush(): Promise<string | null> {
  const push = appPush;
  if (!push) return NOT_IN_THIS_APP;
  if ((await loadPushKey()).native !== true)
    return 'Notifications in the app aren’t set up on this server yet.';
  // Android asks for the permission only once a channel exists.
  await push.makeChannel(CHANNEL);
  if (!(await mayNotify(push)))
    return 'Notifications are off for Hobri in Android’s settings: Settings → Apps → Hobri → Notifications.';

  return inOrder(() => begin(push));
}

async function begin(push: AppPush): Promise<string | null> {
  const token = await push.token().catch(() => null);
  if (!token)
    return 'This copy of Hobri was built without notifications. They come with the next app update.';
  await register(push, token);
  await secureStore.set(TOKEN_KEY, token);
  await secureStore.remove(OFF_KEY).catch(ignore);
  setTimersPush(true);
  return null;
}

/** For a switch that is turned off and for a sign-out. It waits for no answer. */
export async function disableAppPush(): Promise<void> {
  const token = await stored(TOKEN_KEY);
  setTimersPush(false);
  if (!token) return;
  await secureStore.set(OFF_KEY, token).catch(ignore);
  await secureStore.remove(TOKEN_KEY).catch(ignore);
  void endAppPush();
}

/** Nobody who is signed out can tell the server, so its refusal will do. */
const tellServer = (token: string) =>
  unregisterToken(token).catch((failure: unknown) => {
    if (unheard(failure)) throw failure;
  });

/** Ends what was turned off. On a bad line this fails, so it is called again when the connection is back. */
export function endAppPush(): Promise<void> {
  return inOrder(async () => {
    const token = await stored(OFF_KEY);
    if (!appPush || !token) return;
    const steps = await Promise.allSettled([appPush.dropToken(), tellServer(token)]);
    if (steps.every(({ status }) => status === 'fulfilled')) await secureStore.remove(OFF_KEY).catch(ignore);
  });
}

/** Registers the phone's current token again, where push is on. */
export async function refreshAppPush(): Promise<void> {
  if (!appPush || !(await appPushOn())) return;
  setTimersPush(true);
  try {
    await appPush.makeChannel(CHANNEL);
    await renew(appPush);
  } catch {
    // If this fails, the stored token goes on working.
  }
}

/** Hands on the `url` of each tapped notification, and follows the phone's token, until stopped. */
export function watchAppPush(open: (url: unknown) => void): () => void {
  const push = appPush;
  if (!push) return () => {};
  const handled = stored(TAPS_KEY).then((keys) => new Set(keys?.split(' ')));

  // The tap that opened the app can come both as the last tap and as an event.
  const tapped = async (tap: PushTap | null) => {
    if (!tap?.isDefault) return;
    const key = `${tap.id}|${tap.date}`;
    const taps = await handled;
    const isNew = !taps.delete(key);
    // An old one counts as new here, since every start may report it.
    taps.add(key);
    secureStore.set(TAPS_KEY, [...taps].slice(-KEPT_TAPS).join(' ')).catch(ignore);
    push.clearLastTap().catch(ignore);
    if (isNew) open(tap.url);
  };

  push.showInFront();
  push.lastTap().then(tapped).catch(ignore);
  const stopTaps = push.onTap((tap) => void tapped(tap));
  const stopTokens = push.onToken((token) => void renew(push, token).catch(ignore));
  return () => {
    stopTaps();
    stopTokens();
  };
}
