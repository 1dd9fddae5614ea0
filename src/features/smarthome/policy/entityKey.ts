import { sha256Hex } from '@/foundation/crypto/sha256';

const MAX_REMEMBERED = 3000;

/** Keys are cached, because the rules are checked for every tile on every redraw. */
const remembered = new Map<string, string>();

/** The one-way name of an entity in the family policy. Stored policies depend on this exact derivation. */
export function entityKey(householdId: string, entityId: string): string {
  const text = `${householdId}|${entityId}`;
  let key = remembered.get(text);
  if (key === undefined) {
    if (remembered.size > MAX_REMEMBERED) remembered.clear();
    key = sha256Hex(text).slice(0, 32);
    remembered.set(text, key);
  }
  return key;
}

/** Those of the entity ids that the keys name, in the order given. */
export function idsWithKeys(householdId: string, entityIds: Iterable<string>, keys: string[]): string[] {
  return Array.from(entityIds).filter((id) => keys.includes(entityKey(householdId, id)));
}
