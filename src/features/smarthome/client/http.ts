import { parseJson } from '@/foundation/json';
import { CANT_REACH, HaError, SHUT_OUT } from './errors';

export interface RequestOptions {
  fetch?: (url: string, init: RequestInit) => Promise<Response>;
  timeoutMs?: number;
}

interface Answer {
  status: number;
  ok: boolean;
  /** Null when the body is not JSON. */
  json: unknown;
}

const TIMEOUT_MS = 10_000;

/** Fails only when no whole answer comes in time, or when the house has shut this device out. */
export async function exchange(
  url: string,
  init: RequestInit,
  options: RequestOptions = {},
): Promise<Answer> {
  const send = options.fetch ?? fetch;
  const abort = new AbortController();
  const timer = setTimeout(() => abort.abort(), options.timeoutMs ?? TIMEOUT_MS);
  try {
    const response = await send(url, { ...init, signal: abort.signal });
    const answer = { status: response.status, ok: response.ok, json: parseJson(await response.text()) };
    // A person or a key is refused with a 401, or in JSON.
    if (answer.status === 403 && answer.json === null) throw new HaError('http', SHUT_OUT);
    return answer;
  } catch (error) {
    throw error instanceof HaError ? error : new HaError('net', CANT_REACH);
  } finally {
    clearTimeout(timer);
  }
}

export function jsonOf({ ok, status, json }: Answer): unknown {
  if (!ok) throw new HaError('http', `Home Assistant answered ${status}.`);
  return json;
}
