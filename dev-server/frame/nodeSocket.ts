import { constants, generateKeyPair, privateEncrypt } from 'node:crypto';
import { once } from 'node:events';
import { open, stat } from 'node:fs/promises';
import { Socket } from 'node:net';
import { promisify } from 'node:util';
import type { TcpSocket } from '@/native/tcpSocket.types';

/** A home network played on loopback, so that no test ever knocks on a real neighbour's door. */
export interface PretendWifi {
  /** The phone's own addresses. */
  addresses: string[];
  /** The loopback port that plays each "host:port". Nothing else answers. */
  ports: Map<string, number>;
}

/** The phone's socket module on Node's own sockets, files and RSA. */
export function nodeTcpSocket(wifi: PretendWifi): TcpSocket {
  const sockets = new Map<number, Socket>();
  let lastId = 0;

  async function dial(host: string, port: number, limitMs: number): Promise<Socket> {
    const loopbackPort = wifi.ports.get(`${host}:${port}`);
    const refusal = new Error(`Couldn’t connect to ${host}`);
    if (!loopbackPort) throw refusal;
    // A reset shows as the end of reading and as a failed write.
    const socket = new Socket().on('error', () => undefined).setNoDelay();
    try {
      await once(socket.connect(loopbackPort, '127.0.0.1'), 'connect', {
        signal: AbortSignal.timeout(limitMs),
      });
      return socket;
    } catch {
      socket.destroy();
      throw refusal;
    }
  }

  return {
    async connect(host, port, limitMs) {
      const socket = await dial(host, port, limitMs);
      sockets.set(++lastId, socket);
      return lastId;
    },
    async write(id, base64) {
      const socket = sockets.get(id);
      if (!socket) throw new Error('The socket is closed');
      await new Promise<void>((resolve, reject) => {
        socket.write(base64, 'base64', (error) => (error ? reject(error) : resolve()));
      });
    },
    async read(id, maxBytes, waitMs) {
      const socket = sockets.get(id);
      if (socket && !socket.readableLength && !socket.destroyed) await newsFrom(socket, waitMs);
      if (!socket || !sockets.has(id)) return null;
      const bytes = socket.read(Math.min(maxBytes, socket.readableLength)) as Buffer | null;
      return bytes?.toString('base64') ?? (socket.destroyed ? null : '');
    },
    async close(id) {
      sockets.get(id)?.destroy();
      sockets.delete(id);
    },
    localAddresses: async () => wifi.addresses,
    async scan(hosts, port, limitMs) {
      const tries = await Promise.allSettled(
        hosts.map(async (host) => (await dial(host, port, limitMs)).destroy()),
      );
      return hosts.filter((_, i) => tries[i]?.status === 'fulfilled');
    },
    fileSize: async (path) => (await stat(path)).size,
    async readFile(path, offset, length) {
      const file = await open(path);
      try {
        const { buffer, bytesRead } = await file.read(Buffer.alloc(length), 0, length, offset);
        return buffer.toString('base64', 0, bytesRead);
      } finally {
        await file.close();
      }
    },
    async rsaNewKey() {
      const { privateKey } = await promisify(generateKeyPair)('rsa', { modulusLength: 2048 });
      const { n = '' } = privateKey.export({ format: 'jwk' });
      return {
        modulus: Buffer.from(n, 'base64url').toString('hex'),
        exponent: Number(privateKey.asymmetricKeyDetails?.publicExponent),
        privateKey: privateKey.export({ type: 'pkcs8', format: 'pem' }).toString(),
      };
    },
    async rsaSign(key, base64) {
      const padding = constants.RSA_PKCS1_PADDING;
      return privateEncrypt({ key, padding }, Buffer.from(base64, 'base64')).toString('base64');
    },
  };
}

/** Waits until bytes come, the socket closes or the time is up. */
function newsFrom(socket: Socket, waitMs: number): Promise<void> {
  return new Promise((resolve) => {
    const done = () => {
      clearTimeout(timer);
      socket.off('readable', done).off('close', done);
      resolve();
    };
    const timer = setTimeout(done, waitMs);
    socket.on('readable', done).on('close', done);
  });
}
