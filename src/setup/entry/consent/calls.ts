import { siteUrl } from '@/foundation/server/api';
import { ApiError, type ErrorBody } from '@/foundation/server/errors';
import type { AccessKind, AuthorizeCheck, AuthorizeRequest, ConsentTicket } from './records';

export const TRY_AGAIN = 'Something went wrong. Try again.';

/** Consent has nothing to do with whoever is signed in on this device, so no token or cookie goes along. */
async function plainPost<Answer>(path: string, json: object): Promise<Answer> {
  const response = await fetch(siteUrl() + path, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    credentials: 'omit',
    body: JSON.stringify(json),
  });
  // An unreadable body counts as an empty one.
  const answer = ((await response.json().catch(() => null)) ?? {}) as Answer & ErrorBody;
  if (!response.ok) throw new ApiError(response.status, answer.error || TRY_AGAIN);
  return answer;
}

export const checkRequest = (request: AuthorizeRequest) =>
  plainPost<AuthorizeCheck>('/v1/oauth/authorize/check', request);

export const signInToConsent = (request: AuthorizeRequest, login: { email: string; password: string }) =>
  plainPost<ConsentTicket>('/v1/oauth/authorize/sign-in', { request, login });

export const sendDecision = (ticket: string, allow: boolean, kind: AccessKind) =>
  plainPost<{ redirectTo?: string }>('/v1/oauth/authorize/decide', { ticket, allow, kind });
