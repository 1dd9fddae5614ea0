/** The pairing request's id in whatever the camera read, or null when it is some other code. */
export function scannedId(text: string): string | null {
  return /[?&]r=([\w-]{20,64})/.exec(text)?.[1] ?? null;
}
