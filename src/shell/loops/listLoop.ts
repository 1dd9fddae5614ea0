import type { Unsubscribe } from '@/foundation/signal';

const CHECK_EVERY_MS = 15_000;

interface ListLoop<List> {
  load(): Promise<List>;
  loadEveryMs: number;
  /** Called with every list that arrives while the loop runs. */
  loaded?(list: List): void;
  check(list: List, reload: () => Promise<void>): void;
}

/** Keeps a list fresh and looks through it every 15 seconds, beginning when the first load ends. */
export function startListLoop<List>({ load, loadEveryMs, loaded, check }: ListLoop<List>): Unsubscribe {
  let list: List | undefined;
  let stopped = false;
  let checking: ReturnType<typeof setInterval> | undefined;

  async function reload() {
    if (stopped) return;
    try {
      const answer = await load();
      if (stopped) return;
      list = answer;
      loaded?.(answer);
    } catch {
      // If the load fails, the last list stays in use.
    }
  }

  function checkNow() {
    try {
      if (list) check(list, reload);
    } catch {
      // A malformed list is replaced at the next load.
    }
  }

  const loading = setInterval(() => void reload(), loadEveryMs);
  void reload().then(() => {
    if (stopped) return;
    checking = setInterval(checkNow, CHECK_EVERY_MS);
    checkNow();
  });

  return () => {
    stopped = true;
    clearInterval(loading);
    clearInterval(checking);
  };
}
