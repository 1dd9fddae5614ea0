import fc from 'fast-check';

/** A failure prints its seed: pass it back as SEED to see the same run again. */
export const holds = (property: fc.IAsyncProperty<unknown>, numRuns: number) =>
  fc.assert(property, { numRuns, seed: process.env.SEED ? Number(process.env.SEED) : undefined });
