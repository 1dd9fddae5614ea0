export const DEFAULT_NAME = 'Kitchen screen';
export const NAME_LIMIT = 60;

/** The link that starts the app on its pairing screen. It goes between single quotes in a shell command. */
export function pairLink(name: string): string {
  // The cut can leave half an emoji, which cannot be encoded.
  const cut = name
    .trim()
    .slice(0, NAME_LIMIT)
    .replace(/\p{Surrogate}/gu, '');
  const encoded = encodeURIComponent(cut || DEFAULT_NAME).replace(
    /[!'()*~]/g,
    (mark) => `%${mark.charCodeAt(0).toString(16).toUpperCase()}`,
  );
  return `orvo://pair?name=${encoded}`;
}
