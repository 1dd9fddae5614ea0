type AdbErrorCode = 'timeout' | 'closed' | 'refused' | 'auth' | 'failed' | 'protocol';

export class AdbError extends Error {
  constructor(
    readonly code: AdbErrorCode,
    message: string,
  ) {
    super(message);
  }
}

export const closedByDevice = () => new AdbError('closed', 'The device closed the connection');
export const closedHere = () => new AdbError('closed', 'Closed');

/** Gives up waiting for `work` after the limit. The work itself is not stopped. */
export async function within<T>(work: Promise<T>, limitMs: number, what: string): Promise<T> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const late = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new AdbError('timeout', `${what}: no answer in time`)), limitMs);
  });
  try {
    return await Promise.race([work, late]);
  } finally {
    clearTimeout(timer);
  }
}

/** For messages that nobody waits on: a broken connection is reported by the client's own failure. */
export function unawaited(work: Promise<unknown>): void {
  work.catch(() => undefined);
}
