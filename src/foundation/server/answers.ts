import { ApiError, SOMETHING_WRONG, type ErrorBody } from './errors';
import type { Answer, TokenAnswer } from './records';

/** No usable answer came. It never reaches a screen: it becomes offline handling or status 0. */
export class NoAnswer extends Error {}

export const isOk = ({ status }: { status: number }) => status >= 200 && status < 300;

/** A proxy speaking for a server that it can't reach. */
export const isGatewayFailure = (status: number) => status === 502 || status === 503 || status === 504;

/** The server is overloaded or failing, which must not be treated as a refusal. */
export const isBusy = (status: number) => status === 408 || status === 429 || status >= 500;

/** Without JSON, a failure may be the server's own, or that of a hotspot, a firewall or a proxy in front of it. */
export const isDoubtful = ({ status, json }: Answer) =>
  !isOk({ status }) && !isGatewayFailure(status) && json === undefined;

const PAGE = /^\s*</;

/**
 * Reads an answer, and throws where a success can't be the family server's: a hotspot has sent a page of its own, or the
 * answer broke off. Android hands that over as if it were whole.
 */
export function readAnswer(status: number, text: string, promisedJson = false): Answer {
  try {
    return { status, body: JSON.parse(text), json: text };
  } catch {
    if (promisedJson || (isOk({ status }) && PAGE.test(text))) throw new NoAnswer();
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
