import type { Unsubscribe } from '@/foundation/signal';

const CHECK_EVERY_MS = 15_000;

interface ListLoop<List> {
  load(): Promise<List>;
  loadEveryMs: number;
  /** Called with every list that arrives while the loop runs. */
  loaded?(list: List): void;
  check(list: List, reload: () => Promise<void>): void;
}

/** Takes a step that must not be missed unnoticed, nor keep the others from being taken. Tells whether it worked. */
export function attempt(step: () => void): boolean {
  try {
    step();
    return true;
  } catch (error) {
    // oxlint-disable-next-line no-console -- nothing else would tell why an alarm was not heard
    console.error('A loop’s step failed', error);
    return false;
  }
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
      // What the old list says is due stays due, even if another screen has rung and reported it already.
      checkNow();
      list = answer;
      loaded?.(answer);
      // Its minute may be over by the next check.
      checkNow();
    } catch {
      // If the load fails, the last list stays in use.
    }
  }

  function checkNow() {
    const current = list;
    if (current) attempt(() => check(current, reload));
  }

  const loading = setInterval(() => void reload(), loadEveryMs);
  void reload().then(() => {
    if (stopped) return;
    checking = setInterval(checkNow, CHECK_EVERY_MS);
  });

  return () => {
    stopped = true;
    clearInterval(loading);
    clearInterval(checking);
  };
}
