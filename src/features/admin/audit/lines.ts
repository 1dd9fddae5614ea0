import { fmtDayAndTime } from '@/foundation/clock/familyTime';
import { dotted } from '@/foundation/words';
import { wordFor } from '../kit/wordFor';
import { AUDIT_DETAIL_KEYS, type AuditRow } from './records';
import { AUDIT_WORDS } from './words';

export function whatLine({ action, who }: AuditRow): string {
  return dotted(wordFor(AUDIT_WORDS, action) ?? action.replaceAll('_', ' '), who);
}

export function whenLine({ at, detail }: AuditRow): string {
  const values = Object.entries(detail ?? {})
    .filter(([key, value]) => AUDIT_DETAIL_KEYS.includes(key) && typeof value !== 'object')
    .map(([key, value]) => `${key}: ${String(value)}`);
  return dotted(fmtDayAndTime(at), ...values);
}
