import { Share } from 'react-native';
import type { ShareText } from './share.types';

export const shareText: ShareText = (message) =>
  Share.share({ message }).then(
    () => 'shared',
    () => 'none',
  );
