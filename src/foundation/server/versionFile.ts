import { network } from '@/native/network';
import { fileUrl } from './api';

const LIMIT_MS = 8000;

/** The server's open file about the newest package, unchecked, or null when it can't be read. Needs no token. */
export async function readVersionFile<T>(): Promise<T | null> {
  const abort = new AbortController();
  const timer = setTimeout(() => abort.abort(), LIMIT_MS);
  try {
    const file = await network.fetch(fileUrl('/download/version.json'), {
      cache: 'no-store',
      credentials: 'omit',
      signal: abort.signal,
    });
    return file.ok ? ((await file.json()) as T | null) : null;
  } catch {
    return null;
  } finally {
    clearTimeout(timer);
  }
}
