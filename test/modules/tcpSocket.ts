import type { TcpSocket } from '@/native/tcpSocket.types';
import type { PretendWifi } from '../../dev-server/frame/nodeSocket';
import { startHost } from './host';

/** A loopback port where nothing answers plays every address without a frame. */
const SILENT_PORT = 1;

/** The phone's real socket module, on a home network that is played on loopback. */
export function kotlinTcpSocket(wifi: PretendWifi): TcpSocket {
  const { module } = startHost();
  const phone = module<TcpSocket>('TcpSocket');
  const played = (host: string, port: number) => wifi.ports.get(`${host}:${port}`) ?? SILENT_PORT;

  return module<TcpSocket>('TcpSocket', {
    connect: (host, port, limitMs) => phone.connect('127.0.0.1', played(host, port), limitMs),
    localAddresses: async () => wifi.addresses,
    async scan(hosts, port, limitMs) {
      const answers = await Promise.all(
        hosts.map((host) => phone.scan(['127.0.0.1'], played(host, port), limitMs)),
      );
      return hosts.filter((_, i) => answers[i]?.length);
    },
  });
}
