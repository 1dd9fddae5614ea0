import { api, post } from '@/foundation/server/api';
import { messageOf } from '@/foundation/server/errors';
import { path, query } from '@/foundation/server/path';
import type { Page, PageMark } from '../kit/usePages';
import type {
  ChangesAnswer,
  ConnectedApps,
  ConnectorChange,
  Connectors,
  HouseClient,
  MadeClient,
} from './records';

const HOUSE_CLIENTS = '/v1/connector/house-clients';

export async function loadChanges(before?: PageMark): Promise<Page<ConnectorChange>> {
  const { changes, next } = await api<ChangesAnswer>(`/v1/connector/changes${query({ before })}`);
  return { rows: changes, next };
}

/** Stops at the first failure. What was read until then is still given. */
export async function loadConnectors(): Promise<Connectors> {
  const read: Connectors = {};
  try {
    read.clients = (await api<{ clients: HouseClient[] }>(HOUSE_CLIENTS)).clients;
    Object.assign(read, await api<ConnectedApps>('/v1/connector/apps'));
    read.changes = await loadChanges();
  } catch (failure) {
    read.failure = messageOf(failure);
  }
  return read;
}

export const makeHouseClient = (haUrl: string) => post<MadeClient>(HOUSE_CLIENTS, haUrl ? { haUrl } : {});

export const deleteHouseClient = (id: string) => post(path`/v1/connector/house-clients/${id}/delete`, {});

export const disconnectApp = (id: string) => post(path`/v1/connector/apps/${id}/revoke`, {});

export const undoChange = (id: string) => post(path`/v1/connector/changes/${id}/undo`, {});

export const redoChange = (id: string) => post(path`/v1/connector/changes/${id}/redo`, {});
