export interface Random {
  /** A random version-4 UUID in lower case. */
  uuid(): string;
  /** Bytes from the platform's secure generator. */
  bytes(count: number): Uint8Array;
}
