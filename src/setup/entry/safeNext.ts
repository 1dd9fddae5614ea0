const ACCEPTED = [/^\/approve\?r=[\w-]+$/, /^\/photos\/connections\?code=[A-Za-z0-9-]+$/];

/** The route to go on to after signing in, when it is one of the few that may be asked for; else null. */
export function safeNext(next: unknown): string | null {
  return typeof next === 'string' && ACCEPTED.some((form) => form.test(next)) ? next : null;
}
