import { utf8 as utf8List } from '@/foundation/crypto/sha256';
import { sumOf } from '@/foundation/sum';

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
  const whole = new Uint8Array(sumOf(parts, (part) => part.length));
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
