import { api, collectPairing, post, signIn, siteUrl } from '@/foundation/server/api';
import { path, query } from '@/foundation/server/path';
import type { PairRequest, PairTicket } from './records';
import type { PairingServer } from './waitingLoop';

export const pairingServer: PairingServer = {
  request: (name) => post<PairTicket>('/v1/devices/pair-request', { name }),
  renew: ({ id, secret }) => post('/v1/devices/pair-request/renew', { id, secret }),
  collect: collectPairing,
};

export const pairByCode = (code: string, name: string) => signIn('/v1/devices/pair', { code, name });

export const approveRoute = (id: string) => `/approve${query({ r: id })}`;

export const approveLink = (id: string) => siteUrl() + approveRoute(id);

export const loadPairRequest = (id: string) => api<PairRequest>(path`/v1/devices/pair-request/${id}`);

/** `forPerson` makes it that kid's own device; null makes it a kitchen screen. */
export const approvePairing = (id: string, forPerson: string | null) =>
  post(path`/v1/devices/pair-request/${id}/approve`, { forPerson });
