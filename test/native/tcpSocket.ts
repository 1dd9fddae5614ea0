import { nodeTcpSocket } from '../../dev-server/frame/nodeSocket';
import { pretendHome } from '../../dev-server/frame/pretendFrame';

export const home = pretendHome();
export const tcpSocket = nodeTcpSocket(home);
