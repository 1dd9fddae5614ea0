import { HaError } from './errors';

const HAS_SCHEME = /^[a-z][a-z0-9+.-]*:\/\//i;

/** The address to store: scheme, host with port, and path without a trailing slash. */
export function normalizeUrl(text: string): string {
  const typed = text.trim();
  if (!typed) throw new HaError('bad', 'Type the Home Assistant address.');
  const url = parse(HAS_SCHEME.test(typed) ? typed : `https://${typed}`);
  // Plain http is how most homes reach Home Assistant on their own network.
  if (url.protocol !== 'https:' && url.protocol !== 'http:') {
    throw new HaError('bad', 'The address starts with https://');
  }
  if (url.username || url.password || url.search || url.hash) {
    throw new HaError('bad', 'Just the address, please (no name, password or ?…).');
  }
  return `${url.protocol}//${url.host}${url.pathname.replace(/\/+$/, '')}`;
}

function parse(address: string): URL {
  try {
    return new URL(address);
  } catch {
    throw new HaError('bad', 'That doesn’t look like an address.');
  }
}

export function wsUrl(base: string): string {
  return `${base.replace(/^http/, 'ws')}/api/websocket`;
}

/** Whether a pasted text has the form of a long-lived access key. */
export function tokenOk(text: string): boolean {
  return /^[\w-]{10,}\.[\w-]{10,}\.[\w-]{10,}$/.test(text.trim());
}
