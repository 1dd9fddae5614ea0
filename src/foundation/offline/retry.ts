import { clamp } from '../clamp';

const BACKOFF_BASE_MS = 5_000;
const BACKOFF_CAP_MS = 300_000;

/** No answer, request time-out, too early, too many requests. */
const WORTH_RETRYING = [0, 408, 425, 429];

/** What becomes of a waiting write that was answered with this status. */
export function classify(status: number): 'done' | 'keep' | 'drop' {
  if (status >= 200 && status < 300) return 'done';
  return status >= 500 || WORTH_RETRYING.includes(status) ? 'keep' : 'drop';
}

/** How long to wait after this many failures in a row. */
export function backoff(failures: number): number {
  return Math.min(BACKOFF_CAP_MS, BACKOFF_BASE_MS * 2 ** clamp(failures, 0, 10));
}
