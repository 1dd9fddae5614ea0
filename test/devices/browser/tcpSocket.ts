import type { TcpSocket } from '@/native/tcpSocket.types';
import { bridged } from './bridge';

export const tcpSocket = bridged<TcpSocket>('tcpSocket');
