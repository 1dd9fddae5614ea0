/** A multiple of three, so that only the end is padded, and no more than an engine takes as arguments. */
const PIECE_BYTES = 6144;

export function toBase64(bytes: Uint8Array): string {
  const pieces: string[] = [];
  for (let at = 0; at < bytes.length; at += PIECE_BYTES) {
    // Phones take far longer when the bytes are spread.
    pieces.push(btoa(Reflect.apply(String.fromCharCode, null, bytes.subarray(at, at + PIECE_BYTES))));
  }
  return pieces.join('');
}

function decoded(text: string): string {
  try {
    return atob(text.replaceAll('=', ''));
  } catch {
    // Engines differ in their words for it.
    throw new Error('Not base64');
  }
}

export function fromBase64(text: string): Uint8Array {
  const letters = decoded(text);
  const bytes = new Uint8Array(letters.length);
  for (let i = 0; i < letters.length; i++) bytes[i] = letters.charCodeAt(i);
  return bytes;
}
