import type {
  CompressedChange,
  CompressedState,
  HaAttributes,
  HaEvent,
  HaState,
  HaStateDiff,
} from '@/features/smarthome/entities/records';
import { signal, type Unsubscribe } from '@/foundation/signal';
import { SEED_STATES } from './seed';

interface Watcher {
  wants: (entityId: string) => boolean;
  tell: (diff: HaStateDiff) => void;
}

export type World = ReturnType<typeof createWorld>;

/** The states of the house, and word of every change in Home Assistant's compressed form. */
export function createWorld(now: () => number) {
  const states = new Map<string, HaState>();
  /** A house that is 'NOT_RUNNING' answers as well, and may lack some of its states. */
  const core: { phase: 'NOT_RUNNING' | 'RUNNING' } = { phase: 'RUNNING' };
  const watchers = new Set<Watcher>();
  const fired = signal<[HaEvent]>();

  /** Adds or changes an entity. Attributes are laid over the old ones; `undefined` drops one. */
  function set(id: string, state: string, attributes: HaAttributes = {}): void {
    const old = states.get(id);
    const at = new Date(now()).toISOString();
    const merged = Object.entries({ ...old?.attributes, ...attributes }).filter(
      ([, value]) => value !== undefined,
    );
    const next: HaState = {
      entity_id: id,
      state,
      attributes: Object.fromEntries(merged),
      last_changed: old?.state === state ? old.last_changed : at,
      last_updated: at,
    };
    states.set(id, next);
    report(id, old ? { c: { [id]: difference(old, next) } } : { a: { [id]: compress(next) } });
  }

  function remove(id: string): void {
    if (states.delete(id)) report(id, { r: [id] });
  }

  function report(id: string, diff: HaStateDiff): void {
    for (const { wants, tell } of watchers) if (wants(id)) tell(diff);
  }

  function watch(wants: Watcher['wants'], tell: Watcher['tell']): Unsubscribe {
    const watcher = { wants, tell };
    watchers.add(watcher);
    return () => void watchers.delete(watcher);
  }

  const watched = (id: string) => [...watchers].some(({ wants }) => wants(id));

  for (const { id, state, attributes } of SEED_STATES) set(id, state, attributes);
  return { now, core, states, set, remove, watch, watched, fire: fired.emit, onEvent: fired.on };
}

const seconds = (iso: string) => Date.parse(iso) / 1000;

export function compress({ state, attributes, last_changed, last_updated }: HaState): CompressedState {
  const lu = last_updated === last_changed ? undefined : seconds(last_updated);
  return { s: state, a: attributes, lc: seconds(last_changed), lu };
}

function difference(old: HaState, next: HaState): CompressedChange {
  const differing = Object.entries(next.attributes).filter(([name, value]) => old.attributes[name] !== value);
  const dropped = Object.keys(old.attributes).filter((name) => !(name in next.attributes));
  const lu = seconds(next.last_updated);
  return {
    '+': {
      ...(old.state !== next.state && { s: next.state, lc: lu }),
      ...(differing.length > 0 && { a: Object.fromEntries(differing) }),
      lu,
    },
    ...(dropped.length > 0 && { '-': { a: dropped } }),
  };
}
