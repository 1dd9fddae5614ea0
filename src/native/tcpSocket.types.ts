/** An RSA-2048 key. Only the socket module can read `privateKey`. */
export interface AdbKeyRecord {
  /** Hexadecimal. */
  modulus: string;
  exponent: number;
  privateKey: string;
}

/** Plain TCP, a port scan, file reads and an RSA key, for setting up a frame. Bytes travel as base64. */
export interface TcpSocket {
  /** Gives the socket's id. */
  connect(host: string, port: number, limitMs: number): Promise<number>;
  write(id: number, base64: string): Promise<void>;
  /** At most `maxBytes`; the empty text when nothing came within the wait; null at the end. */
  read(id: number, maxBytes: number, waitMs: number): Promise<string | null>;
  close(id: number): Promise<void>;
  /** IPv4 addresses, the one on the home Wi-Fi first. */
  localAddresses(): Promise<string[]>;
  /** The hosts that accepted a connection, in any order. */
  scan(hosts: string[], port: number, limitMs: number): Promise<string[]>;
  /** `path` is as `cacheFiles` gives it. */
  fileSize(path: string): Promise<number>;
  /** The empty text past the end. */
  readFile(path: string, offset: number, length: number): Promise<string>;
  rsaNewKey(): Promise<AdbKeyRecord>;
  /** Pads the bytes as PKCS #1 v1.5 does for a signature and signs them without hashing. */
  rsaSign(privateKey: string, base64: string): Promise<string>;
}
