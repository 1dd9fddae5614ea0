/** No answer; the key was refused; an answer that cannot be used; bad input. */
type HaErrorKind = 'net' | 'auth' | 'http' | 'bad';

export const CANT_REACH = 'Can’t reach Home Assistant. Is this on the home Wi-Fi?';
export const KEY_REFUSED = 'Home Assistant didn’t accept the key.';
export const SHUT_OUT =
  'This device is shut out there. Home Assistant does that after several wrong passwords or keys, until somebody lets it in again (ip_bans.yaml).';

/** The one error of every Home Assistant operation. Its message is shown unchanged. */
export class HaError extends Error {
  constructor(
    readonly kind: HaErrorKind,
    message: string,
  ) {
    super(message);
  }
}

export function isRefusal(error: unknown): error is HaError {
  return error instanceof HaError && error.kind === 'auth';
}
