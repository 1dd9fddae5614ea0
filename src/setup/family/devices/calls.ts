import { api, post, siteUrl } from '@/foundation/server/api';
import { path, query } from '@/foundation/server/path';
import type { Person } from '@/foundation/session/records';
import type { DeviceList, PairCodeKind, SetupAction, ShownPairCode } from '@/kits/family/deviceRecords';

export const loadDevices = () => api<DeviceList>('/v1/devices');

export async function makePairCode(kind: PairCodeKind, kid?: Person): Promise<ShownPairCode> {
  const body = { forPerson: kid?.id, pc: kind === 'pc' || undefined };
  const { code } = await post<{ code: string }>('/v1/devices/pair-code', body);
  return { kind, code, name: kid?.name ?? '' };
}

export const pairCodeLink = (code: string) => `${siteUrl()}/pair${query({ code })}`;

export const revokeDevice = (id: string) => post(path`/v1/devices/${id}/revoke`);

export const sendSetupAction = (id: string, action: SetupAction) =>
  post(path`/v1/devices/${id}/remote-setup`, { action });

export const endStaffHelp = () => post('/v1/admin/support', { on: false });
