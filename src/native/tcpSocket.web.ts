import type { TcpSocket } from './tcpSocket.types';

/** A page cannot open plain sockets. */
export const tcpSocket: TcpSocket | null = null;
