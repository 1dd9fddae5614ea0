import type { AUDIT_WORDS } from './words';

export type AuditAction = keyof typeof AUDIT_WORDS;

export interface AuditRow {
  id: string | number;
  /** An `AuditAction`, or a code that is newer than this app. */
  action: string;
  who?: string | null;
  at: number | string;
  detail?: Record<string, unknown> | null;
}

/** Every other key of a row's `detail` stays off the screen. */
export const AUDIT_DETAIL_KEYS = [
  'client',
  'tool',
  'name',
  'tz',
  'dark',
  'bigText',
  'kidLock',
  'kind',
  'at',
  'amount',
  'currency',
  'feature',
  'enabled',
  'from',
  'to',
  'on',
  'action',
  'route',
  'why',
  'rows',
];
