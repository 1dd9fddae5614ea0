import type { Unsubscribe } from '@/foundation/signal';
import type { CommandsAnswer, DeviceCommand } from './records';

/** An empty answer that came sooner was not waited for, so asking again at once would spin. */
const PAUSE_MS = 2000;
const RETRY_MS = 5000;

/** The long poll for a kitchen screen's commands. Its cursor outlives a stop. */
export function createCommandPoll(fetchCommands: (after: number | null) => Promise<CommandsAnswer>) {
  let cursor: number | null = null;

  function start(run: (command: DeviceCommand) => void): Unsubscribe {
    let stopped = false;
    let next: ReturnType<typeof setTimeout> | undefined;

    function runSafely(command: DeviceCommand) {
      try {
        run(command);
      } catch {
        // One failed command must not stop those after it.
      }
    }

    /** Returns how long to wait before the next request. */
    async function ask(): Promise<number> {
      const askedAt = Date.now();
      const { commands, last } = await fetchCommands(cursor);
      if (stopped) return 0;
      for (const command of commands) runSafely(command);
      const ids = [last, ...commands.map((command) => command?.id)].filter(Number.isFinite);
      cursor = Math.max(cursor ?? 0, ...ids);
      return commands.length > 0 || Date.now() - askedAt >= PAUSE_MS ? 0 : PAUSE_MS;
    }

    async function poll() {
      const delay = await ask().catch(() => RETRY_MS);
      if (!stopped) next = setTimeout(() => void poll(), delay);
    }

    void poll();
    return () => {
      stopped = true;
      clearTimeout(next);
    };
  }

  /** A screen that is paired again has another queue, whose ids may be lower. */
  function forget() {
    cursor = null;
  }

  return { start, forget };
}
