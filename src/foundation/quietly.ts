/** For a step whose failure leaves nothing to do, such as a call to a player that is broken or gone. */
export function quietly(step: () => void): void {
  try {
    step();
  } catch {
    // Ignored on purpose.
  }
}
