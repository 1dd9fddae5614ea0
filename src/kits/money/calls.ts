import { api } from '@/foundation/server/api';
import type { Grownup, SettingsAnswer } from './records';

export const getSettings = () => api<SettingsAnswer>('/v1/bank/settings');
export const getGrownups = () => api<{ grownups: Grownup[] }>('/v1/bank/grownups');

/** A write, ready to be sent for a person. Without one, the server takes whoever is signed in. */
export type BankWrite<Answer = unknown> = (personId?: string) => Promise<Answer>;

export function bankWrite<Answer = unknown>(path: string, fields: object = {}): BankWrite<Answer> {
  return (personId) =>
    api<Answer>(path, { method: 'POST', json: { ...fields, personId }, area: `money of ${personId}` });
}
