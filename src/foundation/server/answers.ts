import { ApiError, SOMETHING_WRONG, type ErrorBody } from './errors';
import type { Answer, TokenAnswer } from './records';

/** No usable answer came. It never reaches a screen: it becomes offline handling or status 0. */
export class NoAnswer extends Error {}

export const isOk = ({ status }: { status: number }) => status >= 200 && status < 300;

/** A proxy speaking for a server that it can't reach. */
export const isGatewayFailure = (status: number) => status === 502 || status === 503 || status === 504;

/** The server is overloaded or failing, which must not be treated as a refusal. */
export const isBusy = (status: number) => status === 408 || status === 429 || status >= 500;

/** The server says no to whoever is asking, which can end a sign-in. */
export const isRefusal = (status: number) => status === 400 || status === 401 || status === 403;

const PAGE = /^\s*</;

/**
 * Reads an answer, and throws where it can't be the family server's, which refuses in JSON: a hotspot or a firewall has
 * sent a page of its own, or the answer broke off. Android hands that over as if it were whole.
 */
export function readAnswer(status: number, text: string, promisedJson = false): Answer {
  try {
    return { status, body: JSON.parse(text), json: text };
  } catch {
    const isForeign = isOk({ status }) ? promisedJson || PAGE.test(text) : isRefusal(status);
    if (isForeign) throw new NoAnswer();
    return { status, body: {} };
  }
}

/** The server's own words for a failure, when it gave any. */
export function errorText({ body }: Answer): string | undefined {
  const error = (body as ErrorBody | null)?.error;
  return typeof error === 'string' && error ? error : undefined;
}

export function errorOf(answer: Answer): ApiError {
  const { needPin, hasPin, area, anyPin } = (answer.body ?? {}) as ErrorBody;
  const need = { hasPin: Boolean(hasPin), area: area ?? 'money', ...(anyPin !== undefined && { anyPin }) };
  return new ApiError(answer.status, errorText(answer) ?? SOMETHING_WRONG, needPin ? need : undefined);
}

export function isTokenAnswer(body: unknown): body is TokenAnswer {
  const { accessToken, refreshToken } = (body ?? {}) as Partial<TokenAnswer>;
  return Boolean(accessToken && refreshToken);
}
