import { openAddress } from '@/native/links';

const SCRIPT_SCHEME = /^(javascript|data|vbscript):/i;

/** Whether opening the address could run script. Browsers skip blanks and control characters in a scheme. */
export const runsScript = (url: string): boolean => SCRIPT_SCHEME.test(url.replace(/[\p{Cc}\s]/gu, ''));

/**
 * Hands an address to the system, and returns whether it was opened. `inPlace` sends the browser's own tab there, as
 * a redirect does.
 */
export async function openUrl(url: string, { inPlace = false } = {}): Promise<boolean> {
  if (runsScript(url)) return false;
  try {
    await openAddress(url, inPlace);
    return true;
  } catch {
    // No app on this device takes such an address.
    return false;
  }
}

export const isWebPage = (url: string): boolean => /^https?:\/\//i.test(url);
