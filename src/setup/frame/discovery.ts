import { fromBase64 } from '@/native/base64';
import { AdbClient } from './adb/client';
import type { ConnectOptions } from './adb/handshake';
import type { ReadRange } from './adb/sync';
import { base64Transport } from './adb/transport';
import { ADB_PORT, byAddress, subnetHosts } from './network';
import { phoneSigner } from './phoneSigner';
import { socketModule } from './socketModule';

const SCAN_LIMIT_MS = 400;
const PROBE_CONNECT_LIMIT_MS = 2000;
const PROBE_ANSWER_LIMIT_MS = 3000;
const CONNECT_LIMIT_MS = 3000;
const PORT_CHECK_LIMIT_MS = 1500;

export interface FrameCandidate {
  host: string;
  /** Empty when unknown. */
  model: string;
  /** It did not let us in without a key, so it will ask its user about this phone. */
  needsAllow: boolean;
}

export async function findFrames(): Promise<{ myIp: string | null; found: FrameCandidate[] }> {
  const [myIp] = await socketModule().localAddresses();
  if (!myIp) return { myIp: null, found: [] };
  const hosts = await socketModule().scan(subnetHosts(myIp), ADB_PORT, SCAN_LIMIT_MS);
  return { myIp, found: await Promise.all(hosts.sort(byAddress).map(probe)) };
}

/** No key is offered, so that looking around never makes a prompt pop up on somebody's television. */
async function probe(host: string): Promise<FrameCandidate> {
  try {
    const client = await connect(host, PROBE_CONNECT_LIMIT_MS, { timeoutMs: PROBE_ANSWER_LIMIT_MS });
    client.close();
    return { host, model: client.model, needsAllow: false };
  } catch {
    return { host, model: '', needsAllow: true };
  }
}

/** The caller closes the client. */
export function connectFrame(host: string, options: Omit<ConnectOptions, 'signer'> = {}): Promise<AdbClient> {
  return connect(host, CONNECT_LIMIT_MS, { ...options, signer: phoneSigner });
}

async function connect(host: string, limitMs: number, options: ConnectOptions): Promise<AdbClient> {
  const sockets = socketModule();
  const id = await sockets.connect(host, ADB_PORT, limitMs);
  const transport = base64Transport({
    write: (base64) => sockets.write(id, base64),
    read: (maxBytes, waitMs) => sockets.read(id, maxBytes, waitMs),
    close: () => sockets.close(id),
  });
  return AdbClient.connect(transport, options);
}

/** Whether the frame's remote setup is open. */
export async function adbOpen(host: string): Promise<boolean> {
  return (await socketModule().scan([host], ADB_PORT, PORT_CHECK_LIMIT_MS)).length > 0;
}

export async function fileReader(path: string): Promise<{ size: number; read: ReadRange }> {
  const sockets = socketModule();
  return {
    size: await sockets.fileSize(path),
    read: async (offset, length) => fromBase64(await sockets.readFile(path, offset, length)),
  };
}
