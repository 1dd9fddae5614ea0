import { utf8 as utf8List } from '@/foundation/crypto/sha256';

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

export const utf8 = (text: string): Uint8Array => Uint8Array.from(utf8List(text));

/** A byte that begins no whole character reads as U+FFFD. */
export function fromUtf8(bytes: Uint8Array): string {
  let text = '';
  for (let at = 0; at < bytes.length;) {
    const { code, length } = characterAt(bytes, at) ?? { code: 0xfffd, length: 1 };
    text += String.fromCodePoint(code);
    at += length;
  }
  return text;
}

function characterAt(bytes: Uint8Array, at: number): { code: number; length: number } | null {
  const lead = bytes[at] ?? 0;
  if (lead < 0x80) return { code: lead, length: 1 };
  if (lead < 0xc0 || lead > 0xf7) return null;
  const length = lead < 0xe0 ? 2 : lead < 0xf0 ? 3 : 4;
  let code = lead & (0x7f >> length);
  for (let i = 1; i < length; i++) {
    const following = bytes[at + i] ?? 0;
    if (following >> 6 !== 0b10) return null;
    code = (code << 6) | (following & 0x3f);
  }
  return code > 0x10ffff ? null : { code, length };
}

export function concat(...parts: Uint8Array[]): Uint8Array {
  const whole = new Uint8Array(parts.reduce((length, part) => length + part.length, 0));
  let at = 0;
  for (const part of parts) {
    whole.set(part, at);
    at += part.length;
  }
  return whole;
}

/** The value, modulo 2³², as four bytes with the lowest first. */
export function u32le(value: number): Uint8Array {
  return Uint8Array.of(value, value >>> 8, value >>> 16, value >>> 24);
}

export function readU32le(bytes: Uint8Array, offset: number): number {
  return new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength).getUint32(offset, true);
}
