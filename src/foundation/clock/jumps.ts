import { shielded, signal, type Unsubscribe } from '@/foundation/signal';

/** A move of more than this is a jump. */
export const JUMP = 90_000;
const WATCH_TICK = 5000;

/** Watches the device's clock for as long as somebody listens. A long suspension looks like a jump too. */
export function createJumpWatch() {
  const jumped = signal<[delta: number]>();
  const listening = new Set<Unsubscribe>();
  let watch: ReturnType<typeof setInterval> | undefined;

  function startWatch() {
    let noted = Date.now();
    watch = setInterval(() => {
      const delta = Date.now() - noted - WATCH_TICK;
      noted = Date.now();
      if (Math.abs(delta) > JUMP) jumped.emit(delta);
    }, WATCH_TICK);
  }

  function onClockJump(listener: (delta: number) => void): Unsubscribe {
    if (listening.size === 0) startWatch();
    const stop = jumped.on(shielded(listener));
    listening.add(stop);
    return () => {
      stop();
      listening.delete(stop);
      if (listening.size === 0) clearInterval(watch);
    };
  }

  return { onClockJump, clockJumped: jumped.emit };
}
