import { api } from '@/foundation/server/api';
import type { FindAnswer, FindKind } from './records';

/** The server's search can take minutes. */
const PATIENCE_MS = 190_000;

export const findOnWeb = (what: FindKind, q: string) =>
  api<FindAnswer>('/v1/find', { method: 'POST', json: { what, q }, timeoutMs: PATIENCE_MS, onlyAsks: true });
