import { path } from '@/foundation/server/path';
import type { OutboxItem, Write } from './records';

/** A local id anywhere in a text. Global, so use it with `match` and `replace`, not `test`. */
export const LOCAL = /local-[0-9a-f]{8}(?:-[0-9a-f]{4}){3}-[0-9a-f]{12}/g;

export function isLocal(value: unknown): value is string {
  return typeof value === 'string' && value.startsWith('local-');
}

/** The local ids in a write's path and body. */
export function mentioned(item: Write): string[] {
  return (item.path + JSON.stringify(item.body ?? null)).match(LOCAL) ?? [];
}

/** The outbox without the writes that create or use one of these local ids, or what was to be created with them. */
export function cancelLocal(list: OutboxItem[], ids: string[]): OutboxItem[] {
  if (!ids.length) return list;
  const cancelled = new Set(ids);
  return list.filter((item) => {
    const { local = '' } = item;
    if (![local, ...mentioned(item)].some((id) => cancelled.has(id))) return true;
    if (local) cancelled.add(local);
    return false;
  });
}

/** The write with the server's id wherever it used the local one. */
export function resolveIn<W extends Write>(write: W, local: string, serverId: string): W {
  if (!mentioned(write).includes(local)) return write;
  const { body, bringsBack } = write;
  const inJson = JSON.stringify(serverId).slice(1, -1);
  const resolved = JSON.parse(JSON.stringify({ body, bringsBack }).replaceAll(local, () => inJson)) as W;
  return { ...write, ...resolved, path: write.path.replaceAll(local, () => path`${serverId}`) };
}

export function resolveLocal(list: OutboxItem[], local: string, serverId: string): OutboxItem[] {
  return list.map((item) => resolveIn(item, local, serverId));
}

/** The local ids a write uses that neither it nor a write before it creates. */
export function orphanRefs(item: OutboxItem, list: OutboxItem[]): string[] {
  const place = list.findIndex((other) => other.id === item.id);
  const before = place < 0 ? list : list.slice(0, place);
  const created = new Set([item, ...before].map((write) => write.local));
  return [...new Set(mentioned(item))].filter((id) => !created.has(id));
}
