import { classify } from '@/foundation/offline/retry';
import { api, post } from '@/foundation/server/api';
import { ApiError } from '@/foundation/server/errors';
import { path } from '@/foundation/server/path';
import type { NativeRegistration, PushKey, TimerPush } from './records';

export const loadPushKey = () => api<PushKey>('/v1/push/key');
export const registerToken = (registration: NativeRegistration) => post('/v1/push/native', registration);
export const unregisterToken = (token: string) => post('/v1/push/native/off', { token });
export const subscribeBrowser = (subscription: object) => post('/v1/push/subscribe', subscription);
export const unsubscribeBrowser = (endpoint: string) => post('/v1/push/unsubscribe', { endpoint });
export const mirrorTimer = (timer: TimerPush) => post('/v1/push/timers', timer);
export const unmirrorTimer = (key: string) => api(path`/v1/push/timers/${key}`, { method: 'DELETE' });

/** Whether the server may not have heard a call that failed, so that it is worth repeating. */
export const unheard = (failure: unknown) =>
  !(failure instanceof ApiError) || classify(failure.status) === 'keep';

/** Whether the server had anywhere to send it. */
export const sendTestPush = async () => (await post<{ sent?: boolean }>('/v1/push/test')).sent === true;
