import { tcpSocket } from '@/native/tcpSocket';
import type { TcpSocket } from '@/native/tcpSocket.types';

/** Whether this device can set up a frame. */
export function available(): boolean {
  return tcpSocket !== null;
}

export function socketModule(): TcpSocket {
  if (!tcpSocket) throw new Error('This needs the Hobri app on an Android phone.');
  return tcpSocket;
}
