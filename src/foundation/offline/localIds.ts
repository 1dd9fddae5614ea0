import { path } from '@/foundation/server/path';
import type { OutboxItem } from './records';

/** A local id anywhere in a text. Global, so use it with `match` and `replace`, not `test`. */
export const LOCAL = /local-[0-9a-f]{8}(?:-[0-9a-f]{4}){3}-[0-9a-f]{12}/g;

export function isLocal(value: unknown): value is string {
  return typeof value === 'string' && value.startsWith('local-');
}

function mentioned(item: OutboxItem): string[] {
  return (item.path + JSON.stringify(item.body ?? null)).match(LOCAL) ?? [];
}

/** The outbox without the writes that create or use one of these local ids. */
export function cancelLocal(list: OutboxItem[], ids: string[]): OutboxItem[] {
  if (!ids.length) return list;
  return list.filter((item) => !ids.some((id) => item.local === id || mentioned(item).includes(id)));
}

/** The outbox with the server's id wherever a write used the local one. */
export function resolveLocal(list: OutboxItem[], local: string, serverId: string): OutboxItem[] {
  const inPath = path`${serverId}`;
  const inJson = JSON.stringify(serverId).slice(1, -1);
  return list.map((item) => {
    if (!mentioned(item).includes(local)) return item;
    const resolved = { ...item, path: item.path.replaceAll(local, () => inPath) };
    if (item.body !== undefined) {
      resolved.body = JSON.parse(JSON.stringify(item.body).replaceAll(local, () => inJson));
    }
    return resolved;
  });
}

/** The local ids a write uses that neither it nor a write before it creates. */
export function orphanRefs(item: OutboxItem, list: OutboxItem[]): string[] {
  const place = list.findIndex((other) => other.id === item.id);
  const before = place < 0 ? list : list.slice(0, place);
  const created = new Set([item, ...before].map((write) => write.local));
  return [...new Set(mentioned(item))].filter((id) => !created.has(id));
}
