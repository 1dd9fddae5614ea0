const LAST_CHANCE_MS = 1000;

/**
 * Gives up once the time is over, unless the function returned is called before. A device that has slept through it
 * first hears, for a moment, what came meanwhile.
 */
export function giveUpAfter(ms: number, giveUp: () => void): () => void {
  let timer = setTimeout(() => (timer = setTimeout(giveUp, LAST_CHANCE_MS)), ms - LAST_CHANCE_MS);
  return () => clearTimeout(timer);
}
