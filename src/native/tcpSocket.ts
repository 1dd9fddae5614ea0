import { requireOptionalNativeModule } from 'expo';
import type { TcpSocket } from './tcpSocket.types';

export const tcpSocket: TcpSocket | null = requireOptionalNativeModule<TcpSocket>('TcpSocket');
