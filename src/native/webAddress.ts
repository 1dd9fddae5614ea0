import { network } from './network';
import type { WebAddress } from './webAddress.types';

export const webAddress: WebAddress = network.address;
