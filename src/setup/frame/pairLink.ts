import { cutName } from '@/setup/entry/pairing/deviceName';

export const DEFAULT_NAME = 'Kitchen screen';

/** The link that starts the app on its pairing screen. It goes between single quotes in a shell command. */
export function pairLink(name: string): string {
  const encoded = encodeURIComponent(cutName(name) || DEFAULT_NAME).replace(
    /[!'()*~]/g,
    (mark) => `%${mark.charCodeAt(0).toString(16).toUpperCase()}`,
  );
  return `orvo://pair?name=${encoded}`;
}
