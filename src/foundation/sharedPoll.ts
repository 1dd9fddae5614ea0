import type { Unsubscribe } from './signal';

/**
 * One poll for all who watch: it starts at once with the first of them, ends with the last, and never overlaps
 * itself. After a failure nothing is taken, and the next round tries again.
 */
export function createSharedPoll<Answer>(
  ask: () => Promise<Answer>,
  take: (answer: Answer) => void,
  everyMs: number,
) {
  let watchers = 0;
  let timer: ReturnType<typeof setInterval> | undefined;
  let underWay: symbol | null = null;

  async function poll(): Promise<void> {
    if (underWay) return;
    const thisRound = (underWay = Symbol());
    const answered = await ask().then(
      (answer) => ({ answer }),
      () => null,
    );
    if (underWay !== thisRound) return;
    underWay = null;
    if (answered) take(answered.answer);
  }

  function watch(): Unsubscribe {
    if (watchers++ === 0) {
      void poll();
      timer = setInterval(() => void poll(), everyMs);
    }
    return () => {
      if (--watchers === 0) clearInterval(timer);
    };
  }

  /** Whatever is still on its way will not be taken, as after a sign-out. */
  const drop = () => void (underWay = null);

  return { poll, watch, drop };
}
