import { query } from '@/foundation/server/path';

/** The family's town, searched for a place that has no address. */
const DINNER_MAP_AREA = process.env.EXPO_PUBLIC_DINNER_MAP_AREA ?? '';

export function mapsUrl({ name, address }: { name: string; address?: string | null }): string {
  const words = `${name} ${address || DINNER_MAP_AREA}`.trim();
  return `https://www.google.com/maps/search/${query({ api: 1, query: words })}`;
}

/** The host name without "www.", or nothing for a text that is no address. */
export function host(address: string): string {
  try {
    return new URL(address).hostname.toLowerCase().replace(/^www\./, '');
  } catch {
    return '';
  }
}

/** The first web address in a text, or nothing. */
export const firstLink = (text: string): string => /https?:\/\/\S+/i.exec(text)?.[0] ?? '';

/** Whether the text is one web address and nothing more. */
export const isWebLink = (text: string | null | undefined): text is string =>
  /^https?:\/\/\S+$/i.test(text ?? '');
