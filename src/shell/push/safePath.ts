const LONGEST = 200;
const ROUTE = /^\/(?!\/)[\w\-.~/?=&%]*$/;

/** The value when it is a route of this app, for one that came from outside. */
export function safePath(value: unknown): string | null {
  return typeof value === 'string' && value.length <= LONGEST && ROUTE.test(value) ? value : null;
}
