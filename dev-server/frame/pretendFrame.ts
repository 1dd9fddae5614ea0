import { once } from 'node:events';
import { createServer, type AddressInfo, type Socket } from 'node:net';
import { ADB_PORT } from '@/setup/frame/network';
import { factoryFresh, type Android } from './android';
import { serveAdb, type Behaviour } from './connection';
import type { PretendWifi } from './nodeSocket';

export type FrameOptions = Partial<Behaviour & Android>;

interface PretendFrame extends Behaviour, Android {
  /** Where it listens on loopback. */
  port: number;
  connections: Set<Socket>;
  /** Switches network debugging off, as the app does once it is in charge. */
  close(): void;
}

/** A photo frame that speaks ADB on loopback. */
export async function pretendFrame(options: FrameOptions = {}): Promise<PretendFrame> {
  const server = createServer().listen(0, '127.0.0.1');
  await once(server, 'listening');
  const frame: PretendFrame = {
    model: 'JT156M-H01',
    maxData: 4096,
    askUser: null,
    allowedKeys: [],
    dropAtCommand: null,
    dropAfterBytes: Infinity,
    ...factoryFresh(),
    ...options,
    port: (server.address() as AddressInfo).port,
    connections: new Set(),
    close() {
      server.close();
      for (const socket of frame.connections) socket.destroy();
    },
  };
  server.on('connection', (socket) => {
    frame.connections.add(socket);
    socket.on('close', () => frame.connections.delete(socket));
    serveAdb(socket, frame);
  });
  return frame;
}

const PHONE_ADDRESS = '192.168.1.23';

export interface PretendHome extends PretendWifi {
  addFrame(host: string, options?: FrameOptions): Promise<PretendFrame>;
  /** Back to a phone alone on its Wi-Fi. */
  reset(): void;
}

export function pretendHome(): PretendHome {
  const frames: PretendFrame[] = [];
  const home: PretendHome = {
    addresses: [PHONE_ADDRESS],
    ports: new Map(),
    async addFrame(host, options) {
      const frame = await pretendFrame(options);
      const { close } = frame;
      const address = `${host}:${ADB_PORT}`;
      home.ports.set(address, frame.port);
      // Its loopback port may go to another program next.
      frame.close = () => {
        home.ports.delete(address);
        close();
      };
      frames.push(frame);
      return frame;
    },
    reset() {
      for (const frame of frames.splice(0)) frame.close();
      home.addresses = [PHONE_ADDRESS];
    },
  };
  return home;
}
