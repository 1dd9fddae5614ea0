import type { Unsubscribe } from './signal';

type CleanUp = () => Promise<unknown> | void;

/** Clean-ups that higher layers register. They run one after the other, in the order they were added. */
export function cleanUps() {
  const all = new Set<CleanUp>();
  return {
    add(cleanUp: CleanUp): Unsubscribe {
      all.add(cleanUp);
      return () => void all.delete(cleanUp);
    },
    async run(): Promise<void> {
      for (const cleanUp of Array.from(all)) {
        try {
          await cleanUp();
        } catch {
          // One failed clean-up must not stop the rest.
        }
      }
    },
  };
}
