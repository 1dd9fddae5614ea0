import { network } from './network';
import type { WebAddress } from './webAddress.types';

export const webAddress: WebAddress = () =>
  /^https?:/.test(location.origin) ? location.origin : network.address();
