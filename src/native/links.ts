import { Linking } from 'react-native';
import type { OpenAddress } from './links.types';

export const openAddress: OpenAddress = async (url) => {
  await Linking.openURL(url);
};
