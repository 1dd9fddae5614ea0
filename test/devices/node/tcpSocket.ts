import { nodeTcpSocket } from '../../../dev-server/frame/nodeSocket';
import { pretendHome } from '../../../dev-server/frame/pretendFrame';
import { KOTLIN_CLASSES } from '../../modules/host';
import { kotlinTcpSocket } from '../../modules/tcpSocket';

export const home = pretendHome();
export const tcpSocket = KOTLIN_CLASSES ? kotlinTcpSocket(home) : nodeTcpSocket(home);
