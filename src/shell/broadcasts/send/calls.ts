import { api, post } from '@/foundation/server/api';
import { path } from '@/foundation/server/path';
import { loadPeople } from '@/foundation/session/people';
import { useLoad } from '@/foundation/ui/hooks/useLoad';
import type { BroadcastHook, BroadcastPreset, SendAnswer, SendRequest, SentBroadcast } from '../records';

const PRESETS = '/v1/broadcast/presets';
const HOOKS = '/v1/broadcast/hooks';

interface Presets {
  presets: BroadcastPreset[];
}

async function loadSendPage() {
  const [people, { presets }, { history }, { hooks }] = await Promise.all([
    loadPeople(),
    api<Presets>(PRESETS),
    api<{ history: SentBroadcast[] }>('/v1/broadcast/history'),
    api<{ hooks: BroadcastHook[] }>(HOOKS),
  ]);
  return { people, presets, history, hooks };
}

export const useSendPage = () => useLoad('broadcast', loadSendPage);

export const sendBroadcast = (request: SendRequest) => post<SendAnswer>('/v1/broadcast', request);

export async function savePresets(presets: BroadcastPreset[]): Promise<BroadcastPreset[]> {
  return (await api<Presets>(PRESETS, { method: 'PUT', json: { presets } })).presets;
}

/** Returns the path of the link's address, which the server tells only this once. */
export async function makeHook(): Promise<string> {
  return (await post<{ path: string }>(HOOKS, { name: 'Home Assistant' })).path;
}

export const revokeHook = (id: string) => post(path`/v1/broadcast/hooks/${id}/revoke`);
