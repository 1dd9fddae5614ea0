import type { OpenAddress } from './links.types';

export const openAddress: OpenAddress = async (url, inPlace) => {
  if (inPlace) window.location.assign(url);
  else window.open(url, '_blank', 'noopener');
};
