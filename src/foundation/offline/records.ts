import type { Role } from '@/foundation/session/records';

/** One write that waits for the server, or is on its way there. */
export interface OutboxItem {
  /** Sent as "Idempotency-Key" on every attempt. */
  id: string;
  method: 'POST';
  path: string;
  body?: unknown;
  /** What the write brings back, as it was before it was removed. */
  bringsBack?: unknown[];
  /** What the write was, in words for the family: "Chore ticked". */
  label: string;
  at: number;
  household: string;
  person: string | null;
  /** Stands for the thing this write creates until the server names it. */
  local?: string;
  /** Made during somebody's turn, so never written to the device. */
  turn?: true;
  /** It has left the device at least once, so the server may have it. */
  tried?: true;
}

export type Write = Pick<OutboxItem, 'path' | 'body' | 'bringsBack'>;

export interface PatchContext {
  personId: string | null;
  role: Role;
  now: number;
}

export type WriteBody = Record<string, unknown>;
