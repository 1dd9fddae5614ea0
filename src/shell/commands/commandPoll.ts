import type { Unsubscribe } from '@/foundation/signal';
import type { Bookmark } from './bookmark';
import type { CommandsAnswer, DeviceCommand } from './records';

/** An empty answer that came sooner was not waited for, so asking again at once would spin. */
const PAUSE_MS = 2000;
const RETRY_MS = 5000;

/** The long poll for a kitchen screen's commands. Its cursor outlives a stop, and a restart of the app. */
export function createCommandPoll(
  fetchCommands: (after: number | null) => Promise<CommandsAnswer>,
  bookmark: Bookmark,
) {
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
      cursor ??= await bookmark.read();
      const askedAt = Date.now();
      const { commands, last } = await fetchCommands(cursor);
      if (stopped) return 0;
      const ids = [last, ...commands.map((command) => command?.id)].filter(Number.isFinite);
      cursor = Math.max(cursor ?? 0, ...ids);
      // Noted first, or a command that brings the app down would do so again after every restart.
      bookmark.write(cursor);
      for (const command of commands) runSafely(command);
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
    bookmark.write(null);
  }

  return { start, forget };
}
