const ALPHABET = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/';
const PIECE_CHARS = 8192;
const PIECE_BYTES = (PIECE_CHARS / 4) * 3;

/** By character code: its six bits, or -1 outside the alphabet. */
const SEXTETS = Int8Array.from({ length: 128 }, (_, code) => ALPHABET.indexOf(String.fromCharCode(code)));

/** Built in pieces, because a text grown a character at a time is slow for a whole package. */
export function toBase64(bytes: Uint8Array): string {
  const pieces: string[] = [];
  for (let at = 0; at < bytes.length; at += PIECE_BYTES) {
    pieces.push(base64Piece(bytes.subarray(at, at + PIECE_BYTES)));
  }
  return pieces.join('');
}

function base64Piece(bytes: Uint8Array): string {
  const codes: number[] = [];
  for (let at = 0; at < bytes.length; at += 3) {
    const bits = ((bytes[at] ?? 0) << 16) | ((bytes[at + 1] ?? 0) << 8) | (bytes[at + 2] ?? 0);
    for (let shift = 18; shift >= 0; shift -= 6) codes.push(ALPHABET.charCodeAt((bits >> shift) & 63));
  }
  const used = Math.ceil((bytes.length * 4) / 3);
  return String.fromCharCode(...codes.slice(0, used)).padEnd(codes.length, '=');
}

export function fromBase64(text: string): Uint8Array {
  const kept = text.replace(/[\s=]/g, '');
  const bytes = new Uint8Array(Math.floor((kept.length * 3) / 4));
  let bits = 0;
  let held = 0;
  let at = 0;
  for (let i = 0; i < kept.length; i++) {
    const sextet = SEXTETS[kept.charCodeAt(i)] ?? -1;
    if (sextet < 0) throw new Error('Not base64');
    bits = (bits << 6) | sextet;
    held += 6;
    if (held >= 8) {
      held -= 8;
      bytes[at++] = bits >> held;
    }
  }
  return bytes;
}
