import { fromBase64, toBase64 } from '@/native/base64';
import { HEADER_LENGTH, MAX_PAYLOAD } from './message';

export interface Transport {
  write(bytes: Uint8Array): Promise<void>;
  /** The next bytes, or null at the end. */
  read(): Promise<Uint8Array | null>;
  close(): Promise<void>;
}

/** One connection of the socket module. */
interface RawSocket {
  write(base64: string): Promise<void>;
  read(maxBytes: number, waitMs: number): Promise<string | null>;
  close(): Promise<void>;
}

const POLL_MS = 1000;

export function base64Transport(socket: RawSocket): Transport {
  let ended = false;
  let closed = false;
  return {
    write: (bytes) => socket.write(toBase64(bytes)),
    async read() {
      while (!ended) {
        const text = await socket.read(MAX_PAYLOAD + HEADER_LENGTH, POLL_MS);
        if (text) return fromBase64(text);
        ended = text == null || closed;
      }
      return null;
    },
    async close() {
      if (closed) return;
      closed = true;
      await socket.close();
    },
  };
}
