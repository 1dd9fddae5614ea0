import { concat, readU32le, u32le } from './bytes';

// Each command is its four letters read as a little-endian word.
export const A_CNXN = 0x4e584e43;
export const A_AUTH = 0x48545541;
export const A_OPEN = 0x4e45504f;
export const A_OKAY = 0x59414b4f;
export const A_WRTE = 0x45545257;
export const A_CLSE = 0x45534c43;

export const AUTH_TOKEN = 1;
export const AUTH_SIGNATURE = 2;
export const AUTH_RSAPUBLICKEY = 3;
export const TOKEN_LENGTH = 20;

/** The first version, which every Android speaks. Its messages carry a checksum. */
export const VERSION = 0x01000000;
export const MAX_PAYLOAD = 256 * 1024;
export const HEADER_LENGTH = 24;
export const NO_DATA: Uint8Array = new Uint8Array(0);

export interface AdbMessage {
  cmd: number;
  arg0: number;
  arg1: number;
  data: Uint8Array;
}

export function encode({ cmd, arg0, arg1, data }: AdbMessage): Uint8Array {
  return concat(...[cmd, arg0, arg1, data.length, checksum(data), ~cmd].map(u32le), data);
}

function checksum(data: Uint8Array): number {
  return data.reduce((sum, byte) => sum + byte, 0) >>> 0;
}

/** Gathers bytes, cut anywhere, into messages. */
export class MessageReader {
  private held = NO_DATA;

  push(bytes: Uint8Array): void {
    this.held = concat(this.held, bytes);
  }

  /** The next whole message, or null. Throws on bytes that are not ADB. */
  next(): AdbMessage | null {
    if (this.held.length < HEADER_LENGTH) return null;
    const word = (index: number) => readU32le(this.held, 4 * index);
    const [cmd, arg0, arg1, length, sum, magic] = [word(0), word(1), word(2), word(3), word(4), word(5)];
    if (magic !== ~cmd >>> 0) throw new Error('Not an ADB message');
    if (length > MAX_PAYLOAD) throw new Error('An ADB message is too long');

    const end = HEADER_LENGTH + length;
    if (this.held.length < end) return null;
    const data = this.held.subarray(HEADER_LENGTH, end);
    // Peers of a later version leave the checksum at zero.
    if (sum !== 0 && sum !== checksum(data)) throw new Error('An ADB message is damaged');
    this.held = this.held.subarray(end);
    return { cmd, arg0, arg1, data };
  }
}

/** Reads "device::key=value;key=value". A value may itself hold colons and equals signs. */
export function parseBanner(banner: string): { props: Record<string, string> } {
  const pairs = banner.split(':').slice(2).join(':').split(';');
  const entries = pairs.flatMap((pair) => {
    const equals = pair.indexOf('=');
    return equals > 0 ? [[pair.slice(0, equals), pair.slice(equals + 1)] as const] : [];
  });
  return { props: Object.fromEntries(entries) };
}
