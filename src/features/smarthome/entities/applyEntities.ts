import type { CompressedChange, HaState, HaStateDiff } from './records';

/** Lays a compressed update over the map, in place. True when anything was added, changed or removed. */
export function applyEntities(states: Map<string, HaState>, diff: HaStateDiff): boolean {
  let touched = false;
  for (const [id, added] of Object.entries(diff.a ?? {})) {
    states.set(id, {
      entity_id: id,
      state: added.s ?? '',
      attributes: added.a ?? {},
      last_changed: isoOf(added.lc ?? added.lu),
      last_updated: isoOf(added.lu ?? added.lc),
    });
    touched = true;
  }
  for (const [id, change] of Object.entries(diff.c ?? {})) {
    const old = states.get(id);
    if (!old) continue;
    states.set(id, withChange(old, change));
    touched = true;
  }
  for (const id of diff.r ?? []) {
    if (states.delete(id)) touched = true;
  }
  return touched;
}

function withChange(old: HaState, { '+': plus = {}, '-': minus }: CompressedChange): HaState {
  const attributes = { ...old.attributes, ...plus.a };
  for (const name of minus?.a ?? []) delete attributes[name];
  const changedAt = plus.lc ?? (plus.s === undefined ? undefined : plus.lu);
  return {
    ...old,
    state: plus.s ?? old.state,
    attributes,
    last_changed: isoOf(changedAt) || old.last_changed,
    last_updated: isoOf(plus.lu) || old.last_updated,
  };
}

function isoOf(seconds: number | undefined): string {
  return seconds === undefined ? '' : new Date(seconds * 1000).toISOString();
}
